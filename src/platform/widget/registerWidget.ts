/*
 * Importing this is enough to have the phone's requests answered by `widgetTaskHandler`.
 */
import { registerWidgetTaskHandler } from 'react-native-android-widget';

import { widgetTaskHandler } from './widgetTaskHandler';

registerWidgetTaskHandler(widgetTaskHandler);
