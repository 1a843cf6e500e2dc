export { ActivityContentTab } from './ActivityContentTab';
export { ActivityDetailHeader } from './ActivityDetailHeader';
export { ActivityProgressCard } from './ActivityProgressCard';
