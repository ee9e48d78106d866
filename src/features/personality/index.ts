export { AstrologyCard } from './stars/AstrologyCard';
export { BiorhythmsCard } from './stars/BiorhythmsCard';
export { NumerologyCard } from './stars/NumerologyCard';
export { MbtiCard } from './today/MbtiCard';
