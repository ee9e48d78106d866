export { DevPaletteScreen as default } from '@/features/dev-palette/DevPaletteScreen';
