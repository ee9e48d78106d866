export { leaveConversation } from './conversationStore';
