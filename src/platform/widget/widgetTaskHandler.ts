import type { WidgetTaskHandlerProps } from 'react-native-android-widget';

import { drawWidget } from './drawWidget';

const DRAWING_ACTIONS = ['WIDGET_ADDED', 'WIDGET_UPDATE', 'WIDGET_RESIZED'];

/** Run by the phone whenever it wants the widget rendered, also while the app is closed. */
export async function widgetTaskHandler({ widgetAction, renderWidget }: WidgetTaskHandlerProps) {
  if (DRAWING_ACTIONS.includes(widgetAction)) renderWidget(await drawWidget());
}
