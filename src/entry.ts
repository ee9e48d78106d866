import '@/platform/widget/registerWidget';
import '@/i18n/alignDirection';
import './backgroundTasks';
import '@/platform/startRouter';
