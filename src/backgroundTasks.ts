import { HEALTH_SYNC_TASK, syncInBackground } from '@/features/health-sync';
import { defineBackgroundTask, definePeriodicTask } from '@/platform/backgroundTask';
import { PRESS_TASK } from '@/platform/pushNotificationData';
import { answerPressOfTask, setupQuickLogResponseHandler } from '@/shell/notifications/answers/answerPress';
import { showPushOfTask } from '@/shell/notifications/showPush';

// What the phone may run without a screen of ours, and start the app for. It is all named here, since the phone asks for it
// as soon as the code is loaded. What a task works with loads when it runs.
defineBackgroundTask(PRESS_TASK, (payload) =>
  Promise.all([answerPressOfTask(payload), showPushOfTask(payload)]),
);
definePeriodicTask(HEALTH_SYNC_TASK, () => syncInBackground());

// While the app is open, or locked, a button reaches us here.
setupQuickLogResponseHandler();
