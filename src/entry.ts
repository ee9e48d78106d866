import '@/i18n/alignDirection';
import 'expo-router/entry';
