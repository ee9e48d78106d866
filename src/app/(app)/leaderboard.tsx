export { LeaderboardScreen as default } from '@/features/activity/leaderboard/LeaderboardScreen';
