import { requestWidgetUpdate } from 'react-native-android-widget';

import { drawWidget } from './drawWidget';

/** Renders the widget now. By itself the phone does so every half hour, and until then it shows what was. */
export const redrawWidget = (): Promise<void> =>
  requestWidgetUpdate({ widgetName: 'Cycle', renderWidget: drawWidget });
