/*
 * Holds the health articles as plain data, each with a slug, tags, a date, its sources and its
 * texts by language. articles.ts merges them with the other lists, sorts them by date and turns
 * them into what the app receives. The texts are Markdown, and the disclaimer is put in front of
 * the content there, so it isn't repeated here. All of them are in English only so far, which
 * makes English the answer to a request in another language; a further key under texts is enough
 * to offer a translation.
 */
import type { Writing } from './writing';

/**
 * The slug has to be unique in the whole library, because a lookup takes the first match. It also
 * names the saved mark and the picture: "heavy-periods" gives the id "article-heavy-periods" and
 * the file "heavy-periods.png", and a picture is expected unless hasPicture is false. Dates need
 * the form year-month-day with leading zeros, as they are sorted as strings and get a time of day
 * appended. A place in this array matters only between equal dates. Lines of content start at the
 * margin because indentation would become part of the text, and Markdown may read it as code.
 */
export const HEALTH: Writing[] = [
  {
    slug: 'period-pain-what-helps',
    tags: ['wellness', 'research'],
    publishedOn: '2026-12-14',
    sources: ['ACOG', 'NHS'],
    texts: {
      en: {
        title: 'Period pain: what really helps',
        description: 'Warmth, movement and well-timed medicine, and the signs that call for a doctor.',
        content: `Cramps come from the womb as it tightens to shed its lining. Messengers called prostaglandins drive it. More of them means more pain.

## With good evidence

1. **Anti-inflammatory pain relievers** such as ibuprofen or naproxen lower prostaglandins. Take them with food when the pain begins, as the leaflet says. They are not for everyone, for example with stomach ulcers, some kinds of asthma or in pregnancy.
2. **Heat** at about 40 °C on the belly can work as well as a tablet for some women.
3. **Exercise**, regularly, makes cramps milder over time.
4. **Hormonal contraception** thins the lining, and with it the pain.

## Not just cramps

Talk to a doctor if pain is new after years without it, gets worse from cycle to cycle, comes with sex or going to the toilet, or doesn't answer to pain relievers. Endometriosis is one of the possible reasons. It is common, and it is not in your head.`,
      },
    },
  },
  {
    slug: 'heavy-periods',
    tags: ['wellness', 'hormones'],
    publishedOn: '2026-12-11',
    sources: ['ACOG', 'NHS'],
    texts: {
      en: {
        title: 'How heavy is too heavy?',
        description: 'A few simple measures for your bleeding, and what can be done about it.',
        content: `Most women lose two to five tablespoons of blood in a period. Nobody measures that, so look at your day instead.

## It is heavy when you

- change a pad or tampon every one to two hours
- need two kinds of protection at once, or get up at night to change
- pass clots larger than a coin
- bleed for more than 7 days
- plan your days around it

## What to do

Log the days and the strength for two cycles and take the log to your doctor. A blood test shows whether you are low in iron; tiredness and breathlessness are signs of it. There are good treatments, from tablets for the days of bleeding to a hormonal coil.

**Get help at once** if you soak a pad or tampon every hour for more than two hours, or feel faint.`,
      },
    },
  },
  {
    slug: 'food-and-iron',
    tags: ['nutrition', 'wellness'],
    publishedOn: '2026-12-08',
    sources: ['WHO', 'NHS'],
    texts: {
      en: {
        title: 'Eating for your cycle: think of iron',
        description: 'You need no special diet for each phase. One nutrient deserves attention.',
        content: `There is little proof for a different menu in every phase. What counts is enough food, at regular times, with plenty of plants. One thing is special, though: with every period you lose iron.

## Good sources

- Lentils, beans, chickpeas, tofu
- Red meat and fish
- Dark green leaves, pumpkin seeds, wholegrain bread

Iron from plants is taken up better together with vitamin C: a squeeze of lemon, peppers, berries. Coffee and tea hold it back, so have them an hour later.

## Tired all the time?

Ask for a blood test before you buy tablets. Too much iron does harm too, and tiredness has many reasons.

## If a pregnancy is possible

Take 400 micrograms of folic acid a day, from before you conceive until the 12th week. It protects the baby's spine and brain. Some women need more: ask your doctor if you have diabetes, epilepsy or a high weight.`,
      },
    },
  },
  {
    slug: 'mood-before-your-period',
    tags: ['mental-health', 'hormones'],
    publishedOn: '2026-12-05',
    sources: ['NHS', 'OWH'],
    texts: {
      en: {
        title: 'Low before your period? You are not imagining it',
        description: 'How hormones touch your mood, and small things that make those days easier.',
        content: `In the week before your period, estrogen and progesterone fall. Some brains hardly notice. Others answer with sadness, worry or anger that lifts within a few days of bleeding.

## Find your pattern

Log your mood once a day, in one tap. After two or three cycles you will see whether the hard days keep to a place in your cycle. Knowing that it will pass is a relief in itself.

## What helps

- Move your body, best outdoors and in daylight
- Keep your hours of sleep, also at the weekend
- Put hard talks and big decisions a week later, where you can
- Tell someone close what these days are like

## Please get help

If you feel hopeless, or think of hurting yourself, call your local emergency number or a crisis line now. If the days before your period regularly upset your life, a doctor can help you with talking therapy and medicine.`,
      },
    },
  },
  {
    slug: 'choosing-contraception',
    tags: ['contraception', 'wellness'],
    publishedOn: '2026-12-02',
    sources: ['WHO', 'ACOG'],
    texts: {
      en: {
        title: 'Choosing contraception that fits your life',
        description: 'How reliable the methods are in real life, and the questions that lead to yours.',
        content: `The best method is the one that you are glad to use. These are the pregnancies among 100 women in a year of **typical** use:

- **Implant, hormonal or copper coil**: fewer than 1
- **Injection**: about 4
- **Pill, patch, ring**: about 7
- **Condom**: about 13
- **Withdrawal**: about 20
- **Fertility awareness**: 2 to 23, depending on the method and the care taken

## Questions that help

1. Do I want to think of it daily, monthly, or not for years?
2. Would lighter periods, or none, suit me?
3. Do I hope for a child soon?
4. Do I smoke, have migraine with aura, high blood pressure or had a blood clot? Then tell your doctor: methods with estrogen may not be for you.

Only condoms protect from infections as well.

## When something went wrong

An emergency pill works best as early as possible, and up to 3 or 5 days after sex depending on the kind. A copper coil within 5 days is the most reliable.`,
      },
    },
  },
  {
    slug: 'perimenopause',
    tags: ['hormones', 'mental-health'],
    publishedOn: '2026-11-25',
    sources: ['NHS', 'ACOG'],
    texts: {
      en: {
        title: 'Perimenopause: when cycles lose their rhythm',
        description: 'Why periods change in your forties, what eases the way, and what to have checked.',
        content: `In the years before menopause the ovaries work unevenly. Cycles become shorter, then longer, and some stay away. It often begins in the forties and lasts about four years, for some much longer. Menopause itself is one day: twelve months after your last period.

## Common companions

Hot flushes, broken sleep, a shorter temper, forgetfulness, a dry vagina, aching joints. Few women have all of them, and some have none.

## What eases it

- Layers of clothing, a cool bedroom, less alcohol
- Strength training, for bones and sleep
- Hormone therapy, the most effective treatment of hot flushes. Ask your doctor whether it suits you.

You can still become pregnant, so keep using contraception until your doctor says otherwise.

## Have it checked

Bleeding after sex, between periods, or at any time after menopause.`,
      },
    },
  },
  {
    slug: 'periods-after-birth',
    tags: ['hormones', 'contraception'],
    publishedOn: '2026-11-22',
    sources: ['NHS', 'WHO'],
    texts: {
      en: {
        title: 'When will my period come back after birth?',
        description: 'With and without breastfeeding, and why you are fertile before you know it.',
        content: `For the first weeks you have another kind of bleeding, called lochia. It begins red and strong and fades to brown and then to a pale yellow within about six weeks.

## Your first period

- **Without breastfeeding** it often comes after 5 to 8 weeks.
- **With breastfeeding** it may stay away for months, as long as you feed often, also at night.

The first periods may be heavier, longer or less regular than those you knew.

## Fertile before you see it

You ovulate **before** the first period. A pregnancy is possible from three weeks after birth, so talk about contraception early. Several methods go well with breastfeeding.

## Call your midwife or doctor

When you pass clots, have a fever or pain in the belly, or smell something unpleasant. Also when you feel low for more than two weeks: depression after birth is common, and treatable.

**Get help at once** if you soak a pad within an hour or feel faint, if you have chest pain or one swollen, painful leg, or if you think of harming yourself or your baby.`,
      },
    },
  },
  {
    // the oldest of all and without the tag of pregnancy: it is there for whoever looks for it, and meets nobody unasked
    slug: 'after-losing-a-pregnancy',
    tags: ['mental-health', 'relationships'],
    publishedOn: '2026-11-10',
    sources: ['NHS', 'ACOG'],
    texts: {
      en: {
        title: 'After losing a pregnancy',
        description: 'What your body does now, what grief may feel like, and when to ask for help.',
        content: `We are so sorry. More than one in ten known pregnancies end this way, most of them in the first twelve weeks. Nearly always it is chance, and nothing that you did: not work, not sport, not sex, not a quarrel, not a worry.

## Your body

- Bleeding and cramps may last up to two weeks and grow less.
- A pregnancy test may stay positive for a few weeks.
- Your period usually returns after four to eight weeks. You can become pregnant before it does.

## Your grief

There is no right way to feel. Sadness, anger, numbness and relief may come on the same day. Those close to you may grieve too, in another way and at another pace. Take the time that you need, and leave out what hurts: other people's news can wait.

## In the app

End the pregnancy in the settings, whenever you are ready. The weeks are no longer counted then.

## When to call a doctor

When the pain grows worse, or with a fever or discharge that smells unpleasant. Also when you feel low for more than two weeks, or can't sleep or eat.

**Get help at once** if you soak a pad every hour for more than two hours, feel faint, or think of harming yourself.`,
      },
    },
  },
];
