export { BumpPhotosScreen as default } from '@/features/pregnancy/photos/BumpPhotosScreen';
