import type { Writing } from './writing';

type Week = [week: number, baby: string, you: string, goodToKnow: string];

// Weeks are counted from the first day of the last period, as midwives do.
const WEEKS: Week[] = [
  [
    4,
    'A ball of cells has settled in the womb and begins to draw on it for food.',
    'Your period is due now, and a test can show the news. A little spotting may come with it.',
    'Take 400 micrograms of folic acid a day until week 12. Some women need more: ask your doctor if you have diabetes, epilepsy or a high weight.',
  ],
  [
    5,
    'A tiny tube that will become the heart takes shape, and so does the beginning of brain and spine.',
    'Your period stays away. Tender breasts, tiredness and frequent trips to the toilet may be the first signs.',
    'Tell your doctor soon which medicines you use. Some must be changed now, and none should be stopped without asking.',
  ],
  [
    6,
    'The heart begins to beat. Small buds show where arms will grow.',
    'Nausea often begins now, and not only in the morning.',
    'Small meals through the day, and a dry cracker before getting up, calm the stomach.',
  ],
  [
    7,
    'The head grows fastest, to make room for the brain. Legs begin to bud.',
    'You may be more tired than ever before. Your body is building a placenta.',
    'Book your first appointment with a midwife or doctor if you have not yet.',
  ],
  [
    8,
    'Fingers and toes begin to form, and the first movements start, far too small to feel.',
    'Smells can be hard to bear. Mood swings are common too.',
    'If you cannot keep any drink down for a day, call your doctor. There is safe medicine for it.',
  ],
  [
    9,
    'The face takes shape, with eyes, a mouth and a tiny tongue.',
    'Your waist may feel tight, though nobody else can see anything.',
    'Avoid alcohol entirely. No amount is known to be safe.',
  ],
  [
    10,
    'All the important organs are in place and begin their work. From about now we speak of a fetus.',
    'Your blood volume grows, and you may feel dizzy when you stand up quickly.',
    'Ask about the screening tests that are offered from now on, and take your time to decide.',
  ],
  [
    11,
    'Bones begin to harden, and fingers and toes have separated.',
    'For some, the nausea begins to fade. For others it takes a few weeks more.',
    'Well-cooked meat and eggs, washed vegetables and pasteurised milk protect you both from infections.',
  ],
  [
    12,
    'Everything is there now. What remains is to grow and to ripen.',
    'The womb rises out of the pelvis, and the bladder gets a little more room.',
    'In many places the first big scan takes place between weeks 11 and 14.',
  ],
  [
    13,
    'The baby moves a lot, stretches and may find its thumb.',
    'The second trimester begins. Many women feel better from here on.',
    'Exercise is good for you both. Walking, swimming and yoga are fine for most.',
  ],
  [
    14,
    'The baby swallows a little of the water around it and passes it again.',
    'Your energy may return, and your appetite with it.',
    'You need no food for two. A little more in the last months is enough.',
  ],
  [
    15,
    'The eyes, still closed, can sense a bright light.',
    'A stuffy nose and bleeding gums come from the greater flow of blood.',
    'A soft toothbrush and a visit to the dentist are good ideas now.',
  ],
  [
    16,
    'The muscles of the face can frown and squint.',
    'You may feel a first flutter between now and week 24. With a first baby it is often later.',
    'Tell your midwife how you are feeling as well. Low mood and worry are as common in pregnancy as after the birth.',
  ],
  [
    17,
    'A little fat forms under the skin. The lines of the fingertips are there for life.',
    'Your balance changes as your belly grows.',
    'Flat shoes and slow turns spare your back.',
  ],
  [
    18,
    'The ears stand in their place, and the baby begins to hear you.',
    'Lower back pain is common, and so are vivid dreams.',
    'The detailed scan of the baby is usually done between weeks 18 and 21.',
  ],
  [
    19,
    'A white, creamy layer protects the skin from the water.',
    'Short, pulling pains at the side of the belly come from stretching ligaments.',
    'They should pass with rest. Pain that stays or comes in waves is a reason to call.',
  ],
  [
    20,
    'From head to heel the baby measures about 25 cm.',
    'Halfway! Your navel may begin to push outwards.',
    'Talk to your employer about leave, if you have not yet.',
  ],
  [
    21,
    'Fine, soft hair covers the body and keeps the protective layer in place.',
    'You may feel clear kicks now, often when you lie down.',
    'Iron is important now. Beans, leafy greens and meat have plenty.',
  ],
  [
    22,
    'The baby has times of sleep and of play, and rarely the same as yours.',
    'Stretch marks may show. They fade with time.',
    'Courses for the birth fill up early. Now is a good time to book.',
  ],
  [
    23,
    'The baby practises breathing, with water in place of air.',
    'Your feet may swell by the evening.',
    'Put them up when you can. Sudden swelling of face or hands is a reason to call.',
  ],
  [
    24,
    'The lungs begin to make what they will need to stay open in air.',
    'You will soon know the pattern of the movements. If you have not felt any yet, tell your midwife now.',
    'A test for diabetes in pregnancy is usually offered between weeks 24 and 28.',
  ],
  [
    25,
    'The baby knows your voice, and may start at a loud noise.',
    'Heartburn is common, since the womb presses on the stomach.',
    'Eat smaller meals, and raise the head of your bed a little.',
  ],
  [
    26,
    'The eyes begin to open.',
    'Your belly may harden for a moment now and then. These are practice contractions.',
    'They are irregular and stop when you rest. Regular ones more than three weeks before your due date are a reason to call at once.',
  ],
  [
    27,
    'The brain is busy, and the baby may hiccup so that you can feel it.',
    'Sleep gets harder. A pillow between the knees helps many.',
    'Ask about the vaccines against whooping cough and, in season, the flu. They protect the newborn too.',
  ],
  [
    28,
    'The baby can blink, and weighs about a kilogram.',
    'The last trimester begins. You may be short of breath on the stairs.',
    'Go to sleep on your side from now on: it is safest for the baby. If you wake up on your back, just turn over. With a rhesus negative blood group, an injection is usually offered around now.',
  ],
  [
    29,
    'Muscles and lungs grow stronger, and so do the kicks.',
    'You may need the toilet again at night.',
    'Drink through the day and less in the last hour before bed.',
  ],
  [
    30,
    'The brain folds, to make room for all it will learn.',
    'Tiredness may come back. You carry a lot.',
    'Plan a rest in every day, and let others help.',
  ],
  [
    31,
    'The baby takes in light, sound, taste and touch.',
    'Your breasts may leak a little first milk.',
    'If you plan to breastfeed, look for a course or a counsellor near you.',
  ],
  [
    32,
    'Nails reach the tips of the fingers. Many babies have turned their head down by now.',
    'Your ribs may ache from the feet under them.',
    'Write down your wishes for the birth, and talk them over with your midwife.',
  ],
  [
    33,
    'The bones harden. Those of the skull stay soft and movable for the birth.',
    'Sitting and standing up take more time.',
    'Itching all over, above all on palms and soles, should be checked the same day.',
  ],
  [
    34,
    'The lungs are nearly ready.',
    'Practice contractions may come more often.',
    'Pack a bag: papers, comfortable clothes, something to eat, and clothes for the baby.',
  ],
  [
    35,
    'The baby gains around 200 grams a week.',
    'There is pressure on your pelvis, and you may walk differently.',
    'Try out the car seat, and wash the first clothes.',
  ],
  [
    36,
    'Most babies lie with their head down now.',
    'When the head sinks lower, you can breathe more easily.',
    'If the baby sits upright, ask whether it can be turned.',
  ],
  [
    37,
    'The soft hair of the body has mostly gone.',
    'A thick plug of mucus may come away. Labour can still be days or weeks off.',
    'Keep the numbers of your midwife and the hospital at hand.',
  ],
  [
    38,
    'The grip is firm, and the organs are ready for life outside.',
    'You may feel restless, and want to have everything in order.',
    'Rest is preparation too.',
  ],
  [
    39,
    'The baby is fully grown, and still puts on a little fat.',
    'Every twinge raises the question: is it starting?',
    'Labour pains come regularly, grow stronger and do not stop when you move.',
  ],
  [
    40,
    'The day on the calendar is an estimate. Only about one baby in twenty keeps to it.',
    'Waiting is hard. You have done so much already.',
    'If nothing happens, your midwife will talk with you about checks, and about starting labour.',
  ],
  [
    41,
    'The baby has all it needs for life outside. Many first babies take until now.',
    'Everybody asks whether it is here yet. You owe nobody an answer.',
    'Starting labour is usually offered in this week, because the placenta may work less well later. Ask what that means for you.',
  ],
  [
    42,
    'The skin may be a little dry and the nails long. Both are harmless.',
    'You may be tired of waiting, and worried. Say so to your midwife.',
    'If you would rather wait than have labour started, the baby should be checked closely, usually several times a week.',
  ],
];

/** The warning signs, from the week in which they begin to matter. */
const REASONS_TO_CALL = [
  {
    fromWeek: 24,
    text: 'When the baby moves **less than usual**, at any hour, without waiting for the next day. Also with bleeding, leaking water, strong pain in the belly, a fever, a strong headache, trouble seeing, or sudden swelling of face or hands.',
  },
  {
    fromWeek: 20,
    text: 'At any hour with bleeding, leaking water, strong pain in the belly, a fever, a strong headache, trouble seeing, or sudden swelling of face or hands.',
  },
  {
    fromWeek: 13,
    text: 'With bleeding, leaking water, strong pain in the belly, or a fever. Often there is a harmless reason, and it is always right to ask.',
  },
  {
    fromWeek: 1,
    text: 'With bleeding, pain in the belly, or a fever. Often there is a harmless reason, and it is always right to ask.\n\n**Get help at once** with strong pain on one side, pain in the tip of the shoulder, heavy bleeding, or when you feel faint.',
  },
];

export const PREGNANCY_WEEKS: Writing[] = WEEKS.map(([week, baby, you, goodToKnow]) => ({
  slug: `pregnancy-week-${week}`,
  tags: ['pregnancy', `pregnancy-week-${week}`],
  publishedOn: '2026-10-01',
  sources: ['NHS_PREGNANCY', 'ACOG'],
  texts: {
    en: {
      title: `Week ${week} of pregnancy`,
      description: baby,
      content: `## Your baby

${baby}

## You

${you}

## Good to know

${goodToKnow}

## When to call your midwife or doctor

${REASONS_TO_CALL.find(({ fromWeek }) => week >= fromWeek)!.text}`,
    },
  },
}));
