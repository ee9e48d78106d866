import '@/platform/widget/registerWidget';
import '@/i18n/alignDirection';
import 'expo-router/entry';
