export { MbtiCard } from './MbtiCard';
