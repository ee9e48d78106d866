/*
 * Joins the baby, mood-check and period-return routes into one group, with no path prefix added.
 */
import { routes } from '../http';
import { babyRoutes } from './babyRoutes';
import { moodCheckRoutes } from './moodCheckRoutes';
import { periodReturnRoutes } from './periodReturnRoutes';

export const postpartumRoutes = () =>
  routes().route('/', babyRoutes()).route('/', moodCheckRoutes()).route('/', periodReturnRoutes());
