export { redirectSystemPath } from '@/shell/notifications/taps/incomingLinks';
