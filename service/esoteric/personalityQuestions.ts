import type { MbtiLetter } from '@ambrel/api-client';

export interface Question {
  text: string;
  /** The two ways to be, and the words that speak for each. */
  options: [Option, Option];
}

/**
 * The patterns are in small letters and have no i flag, so an answer has to be put in lower case
 * before it is matched. They have no g flag either, so test() keeps no position between answers.
 * The \b at both ends matches whole words: "unplanned" speaks for P and doesn't set off the
 * "planned" of J. The type accepts any two letters, so it is up to the list to keep real pairs
 * together.
 */
type Option = [letter: MbtiLetter, words: RegExp];

/** Three for each pair of letters, so that clear answers never end in a draw. */
export const QUESTIONS: Question[] = [
  {
    text: 'After a full week, what gives you new energy: being with people, or time on your own?',
    options: [
      ['E', /\b(people|friends|others|company|part(y|ies)|go(ing)? out|together)\b/],
      ['I', /\b(alone|(on )?my own|myself|quiet|at home|solitude|peace)\b/],
    ],
  },
  {
    text: 'When someone tells you a story, what stays with you: the details, or what it means?',
    options: [
      ['S', /\b(details?|facts?|what happened|words)\b/],
      ['N', /\b(mean(s|ing)?|message|idea|big picture|feeling of it)\b/],
    ],
  },
  {
    text: 'You have a hard decision to make. Do you follow your head or your heart?',
    options: [
      ['T', /\b(head|logic(al)?|reason|mind|think(ing)?|facts)\b/],
      ['F', /\b(heart|feelings?|gut|emotions?)\b/],
    ],
  },
  {
    text: 'How do you like your weekend best: planned, or open?',
    options: [
      ['J', /\b(plan(s|ned)?|schedule[ds]?|organi[sz]ed)\b/],
      ['P', /\b(open|free|spontaneous(ly)?|see what (comes|happens)|unplanned)\b/],
    ],
  },
  {
    text: 'You have a new idea. Do you talk about it at once, or think it through first?',
    options: [
      ['E', /\b(talk|tell|share|discuss|call|at once|right away)\b/],
      ['I', /\b(think|thinking|first|keep it|wait|write)\b/],
    ],
  },
  {
    text: 'What do you trust more: experience, or a hunch?',
    options: [
      ['S', /\b(experience|proven|practice|facts|know)\b/],
      ['N', /\b(hunch|intuition|gut|instinct|imagination)\b/],
    ],
  },
  {
    text: 'In a quarrel between friends, what matters more to you: to be fair, or to be kind?',
    options: [
      ['T', /\b(fair(ness)?|just(ice)?|truth|honest(y)?|right)\b/],
      ['F', /\b(kind(ness)?|gentle|harmony|peace|feelings)\b/],
    ],
  },
  {
    text: 'When do you pack for a trip: days before, or at the last minute?',
    options: [
      ['J', /\b(days|before|early|ahead|in advance|week)\b/],
      ['P', /\b(last|minute|late|same day|morning of)\b/],
    ],
  },
  {
    text: 'Among people you have never met, do you begin the conversation, or wait until someone speaks to you?',
    options: [
      ['E', /\b(begin|start|introduce|go up|approach|i talk)\b/],
      ['I', /\b(wait|listen|observe|watch|stay back|hide)\b/],
    ],
  },
  {
    text: 'What interests you more: how things are, or how they could be?',
    options: [
      ['S', /\b(are|is|real(ity)?|now|present)\b/],
      ['N', /\b(could|possib(le|ilities|ility)|future|might|dreams?)\b/],
    ],
  },
  {
    text: 'A friend shows you her plan, and you see a mistake in it. Do you say so straight away, or think of her feelings first?',
    options: [
      ['T', /\b(straight|say (so|it)|directly?|tell her|honest(ly)?|point it out)\b/],
      ['F', /\b(feelings?|gently|careful(ly)?|kind(ly)?|encourage)\b/],
    ],
  },
  {
    text: 'A task is half done and the evening is here. Does it bother you, or can it wait?',
    options: [
      ['J', /\b(bothers?|finish|annoys?|done|complete)\b/],
      ['P', /\b(wait|tomorrow|later|fine|relax)\b/],
    ],
  },
];
