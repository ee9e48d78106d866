/**
 * Text values that label the use of AI, its conversations, messages and insights, along with the
 * voices for reading aloud.
 */
export enum AiUsageSource {
  SMART_LOG = 'SMART_LOG',
  INSIGHT = 'INSIGHT',
  AVATAR = 'AVATAR',
  RESEARCH = 'RESEARCH',
  MBTI = 'MBTI',
  ARTICLE = 'ARTICLE',
}

export enum AiConversationStatus {
  ACTIVE = 'ACTIVE',
  CONFIRMED = 'CONFIRMED',
  DISCARDED = 'DISCARDED',
}

export enum AiMessageRole {
  USER = 'USER',
  ASSISTANT = 'ASSISTANT',
  SYSTEM = 'SYSTEM',
  TOOL = 'TOOL',
}

export enum InsightSource {
  ON_DEMAND = 'ON_DEMAND',
  RULE_BASED = 'RULE_BASED',
  AI_SCAN = 'AI_SCAN',
  AI_SPECIALIST = 'AI_SPECIALIST',
}

/** The voices that can read an answer aloud. */
export const TTS_VOICES = ['alloy', 'echo', 'fable', 'onyx', 'nova', 'shimmer'] as const;
/**
 * Must stay one of TTS_VOICES. Nothing ties the two, so taking it out there still compiles.
 */
export const DEFAULT_TTS_VOICE = 'nova';
