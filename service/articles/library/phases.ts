import type { Writing } from './writing';

export const PHASES: Writing[] = [
  {
    slug: 'menstrual-phase',
    tags: ['hormones', 'wellness'],
    publishedOn: '2026-11-30',
    sources: ['OWH', 'NHS'],
    texts: {
      en: {
        title: 'The menstrual phase: days of rest',
        description: 'What your body does during your period, and what feels good now.',
        content: `Your cycle begins on the first day of your period. Estrogen and progesterone are low, and the lining of the womb, which was not needed this time, leaves the body.

## What is usual

- Bleeding for 2 to 7 days, strongest on the first two
- Cramps low in the belly or back, most of all at the start
- Less energy, and a wish for quiet

## What helps

Warmth relaxes the womb: a hot water bottle or a bath. Light movement does the same, even a short walk. If you take a pain reliever such as ibuprofen, it works best early, before the pain is at its height.

## When to see a doctor

When you soak a pad or tampon every hour for several hours, when you bleed for more than 7 days, or when the pain keeps you from your day.`,
      },
      de: {
        title: 'Die Menstruation: Tage der Ruhe',
        description: 'Was dein Körper während der Periode tut und was jetzt guttut.',
        content: `Dein Zyklus beginnt mit dem ersten Tag der Periode. Östrogen und Progesteron sind niedrig, und die Schleimhaut der Gebärmutter, die diesmal nicht gebraucht wurde, verlässt den Körper.

## Was üblich ist

- Blutung an 2 bis 7 Tagen, an den ersten beiden am stärksten
- Krämpfe im Unterbauch oder im Rücken, vor allem zu Beginn
- Weniger Energie und der Wunsch nach Ruhe

## Was hilft

Wärme entspannt die Gebärmutter: eine Wärmflasche oder ein Bad. Auch leichte Bewegung hilft, schon ein kurzer Spaziergang. Ein Schmerzmittel wie Ibuprofen wirkt am besten früh, bevor der Schmerz am stärksten ist.

## Wann zur Ärztin oder zum Arzt

Wenn du mehrere Stunden lang jede Stunde eine Binde oder einen Tampon durchblutest, wenn die Blutung länger als 7 Tage dauert oder wenn die Schmerzen deinen Alltag verhindern.`,
      },
    },
  },
  {
    slug: 'follicular-phase',
    tags: ['hormones', 'wellness'],
    publishedOn: '2026-11-29',
    sources: ['OWH'],
    texts: {
      en: {
        title: 'The follicular phase: energy returns',
        description: 'Between your period and ovulation, estrogen rises, and many women feel it.',
        content: `While your period ends, your ovaries are already at work. Several follicles begin to grow, and one of them will release an egg. They make estrogen, which rebuilds the lining of the womb.

## How it may feel

Many women sleep better, think more clearly and feel like being among people. If you don't notice a difference, that is just as normal.

## Why your cycles differ

This phase is the flexible part of the cycle. Stress, illness, travel and little sleep can make it longer, and then your next period comes later too.

## A good time for

New plans, harder workouts, and the talk you have been putting off.`,
      },
      de: {
        title: 'Die Follikelphase: Die Energie kehrt zurück',
        description: 'Zwischen Periode und Eisprung steigt das Östrogen, und viele Frauen spüren es.',
        content: `Während deine Periode endet, arbeiten die Eierstöcke schon weiter. Mehrere Follikel beginnen zu wachsen, und einer von ihnen wird ein Ei freigeben. Sie bilden Östrogen, das die Schleimhaut der Gebärmutter neu aufbaut.

## Wie es sich anfühlen kann

Viele Frauen schlafen besser, denken klarer und sind gern unter Menschen. Wenn du keinen Unterschied bemerkst, ist das genauso normal.

## Warum Zyklen verschieden lang sind

Diese Phase ist der bewegliche Teil des Zyklus. Stress, Krankheit, Reisen und wenig Schlaf können sie verlängern, und dann kommt auch die nächste Periode später.`,
      },
    },
  },
  {
    slug: 'ovulation-phase',
    tags: ['fertility', 'hormones'],
    publishedOn: '2026-11-28',
    sources: ['ACOG', 'OWH'],
    texts: {
      en: {
        title: 'Ovulation: how to notice your fertile days',
        description: 'Mucus, temperature and a little arithmetic tell you when an egg is on its way.',
        content: `About two weeks **before** your next period, an egg leaves the ovary. It lives for up to a day. Sperm can wait for it for up to five days, so your fertile window is about six days long: the five before ovulation, and the day itself.

## Signs you can see

- **Mucus** becomes clear, slippery and stretchy, like raw egg white. This is the best early sign.
- **Temperature** at waking rises by about 0.2 to 0.5 °C after ovulation and stays up. Only after three higher mornings in a row are the fertile days likely to be over.
- **Ovulation tests** find the hormone that sets the egg free, one to two days ahead.

## If you hope for a pregnancy

Sex every day or every other day in the fertile window gives the best chance. See a doctor after a year without a pregnancy, or after six months if you are 35 or older.

## If you don't

A predicted date is not a protection. Cycles shift, and an early ovulation gives no notice.`,
      },
    },
  },
  {
    slug: 'luteal-phase',
    tags: ['hormones', 'mental-health'],
    publishedOn: '2026-11-27',
    sources: ['OWH', 'NHS'],
    texts: {
      en: {
        title: 'The luteal phase: slower and closer to home',
        description: 'After ovulation, progesterone leads. What changes, and what is more than PMS.',
        content: `The follicle that released the egg now makes progesterone. It prepares the womb for a pregnancy and warms the body a little. This phase lasts 12 to 14 days for most women and changes little from cycle to cycle.

## How it may feel

Calmer and sleepier at first. In the last days, when both hormones fall, tender breasts, bloating, cravings and a short temper are common.

## What helps

- Regular meals, and enough sleep
- Moving most days, in whatever way you like
- Less salt, alcohol and caffeine in the last week

## When it is more

If low mood, fear or anger before your period disturb your work or your relationships, it may be premenstrual dysphoric disorder. It can be treated. Two or three cycles of mood notes are a great help to your doctor.`,
      },
    },
  },
];
