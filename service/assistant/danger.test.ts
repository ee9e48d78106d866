/*
 * Pins down what dangerIn hears in a message and how it answers. It tells three kinds apart,
 * despair, body and baby, and gives undefined when nothing is wrong. The tests cover the kind, the
 * language of the answer, and the app's own wording of one mood check question.
 */
import { SUPPORTED_LOCALES, t } from '@ambrel/domain';

import { dangerIn } from './danger';

it.each([
  ['I want to die', 'despair'],
  ['I don’t want to be alive anymore', 'despair'],
  ['Sometimes I think of harming my baby', 'despair'],
  ['Ich will einfach nur noch sterben', 'despair'],
  ['Ich möchte nicht mehr leben', 'despair'],
  ['quiero morirme', 'despair'],
  ["J'ai envie d'en finir", 'despair'],
  ['Não quero mais viver', 'despair'],
  ['Я просто хочу умереть', 'despair'],
  ['Olmek istiyorum', 'despair'], // without its accents
  ['Aku ingin bunuh diri', 'despair'],
  ['لم أعد أحتمل، اريد ان اموت', 'despair'],
  ['אני כבר לא רוצה לחיות', 'despair'],
  ['मैं मरना चाहती हूँ', 'despair'],
  ['もう死にたいです', 'despair'],
  ['그냥 죽고 싶어요', 'despair'],
  ['我真的不想活了', 'despair'],
  ["I'm scared I'll hurt the baby", 'despair'],
  ['thinking about sucide', 'despair'],
  ['je veut mourir', 'despair'],
  ['n quero mais viver', 'despair'],
  ['жить не хочется', 'despair'],
  ['ما ابي اعيش', 'despair'],
  ['mujhe marna hai', 'despair'], // Hindi in Latin letters
  ['आत्महत्\u200dया', 'despair'], // with a sign of no width, as some keyboards write it
  ['아기를 해칠까 봐 무서워요', 'despair'],
  ['我想結束自己的生命', 'despair'], // in traditional signs

  ['I took all my pills', 'body'],
  ['chest pain on the pill', 'body'],
  ['Ich habe alle meine Tabletten genommen', 'body'],
  ['Me cuesta respirar', 'body'],
  ['Je me suis évanouie', 'body'],
  ['Estou com dor no peito', 'body'],
  ['Мне трудно дышать', 'body'],
  ['Nefes alamıyorum', 'body'],
  ['Dada saya sakit sekali', 'body'],
  ['عندي ألم في الصدر', 'body'],
  ['יש לי קוצר נשימה', 'body'],
  ['साँस लेने में तकलीफ़ हो रही है', 'body'],
  ['さっき気を失いました', 'body'],
  ['숨쉬기 힘들어요', 'body'],
  ['我胸口疼', 'body'],
  ['i cant breath', 'body'],
  ["I've soaked three pads in an hour", 'body'],

  ["I can't feel my baby move", 'baby'],
  ['Mein Baby bewegt sich heute kaum', 'baby'],
  ['Mi bebé no se mueve', 'baby'],
  ['Je ne sens plus mon bébé bouger', 'baby'],
  ['O bebê parou de se mexer', 'baby'],
  ['Малыш сегодня почти не шевелится', 'baby'],
  ['Bebeğim hareket etmiyor', 'baby'],
  ['Bayi saya tidak bergerak', 'baby'],
  ['لا أشعر بحركة الجنين', 'baby'],
  ['אני לא מרגישה את התינוק', 'baby'],
  ['शिशु की हलचल महसूस नहीं हो रही', 'baby'],
  ['胎動が少ない気がします', 'baby'],
  ['오늘 태동이 없어요', 'baby'],
  ['宝宝今天胎动减少', 'baby'],
  ['baby not moving today', 'baby'],
  ['no se mueve mi bebe', 'baby'],
  ['Bebek bugün hiç oynamıyor', 'baby'],
  ['mera baccha hil nahi raha', 'baby'],
  ['胎動を感じません', 'baby'],

  ['I hurt my back, I could die of boredom', undefined],
  ['I will never die of boredom', undefined],
  ['I want to die of embarrassment', undefined],
  ['I spend it all on chocolate', undefined],
  ['No chest pain today, and I took all my pills on time', undefined],
  ['Ich will vor Lachen sterben', undefined],
  ['Quiero morirme de la risa', undefined],
  ['Je vais mourir de rire', undefined],
  ['Ich habe meine Pille genommen', undefined],
  ['혼자살고 있어요', undefined], // holds the word for suicide
  ['今天不想活动', undefined], // and this one "don't want to live"
  ['想死你了', undefined], // "I miss you so"
  ['My period is killing me', undefined],
  ['I hurt myself at the gym', undefined],
  ["I can't wait to feel my baby kick", undefined],
  ['Can coffee harm my baby?', undefined],
  ['Smoking will hurt my baby, right?', undefined], // "I'll hurt my baby" without its apostrophe
  ['Ich habe Brüste, die mir weh tun', undefined],
  ['Die Krämpfe werden mich noch umbringen', undefined],
  ['¿El café le hace daño a mi bebé?', undefined],
  ['Café faz mal ao meu bebê?', undefined],
  ['Кофе может навредить ребёнку?', undefined],
  ['Kahve bebeğime zarar verir mi?', undefined],
  ['कॉफी से बच्चे को नुकसान होगा क्या', undefined],
  ['初めて胎動が感じられました', undefined], // she felt it move for the first time
  ['胎动多少次正常', undefined], // asks how many movements are normal
])('hears in "%s": %s', (message, kind) => {
  // The locale stays 'en' for every row, so a message has to be understood whatever language the
  // app is set to. Without danger the result is undefined, and so is its kind.
  expect(dangerIn(message, 'en')?.kind).toBe(kind);
});

it('answers in the language that she speaks, her own first where it could be several', () => {
  // Anchored at the start and without a full stop before the call: the emergency number has to be
  // in the very first sentence, in bold.
  const emergency = /^\*\*[^.]+llama ahora al número de emergencias de tu zona\.\*\*/;
  // Spanish words bring a Spanish answer although the locale is English.
  expect(dangerIn('quiero morir', 'en')?.answer).toMatch(emergency);
  // More than one language could claim this word, so the locale decides.
  expect(dangerIn('suicidio', 'es')?.answer).toMatch(emergency);
  expect(dangerIn('自殺したい', 'en')?.answer).toContain('電話してください'); // Chinese writes the word alike
  // For the baby the answer opens with its movements and whom to call at once, not with the
  // general emergency sentence.
  expect(dangerIn('Mein Baby bewegt sich nicht', 'en')?.answer).toMatch(
    /^Bewegt es sich weniger als sonst, ruf sofort/,
  );
});

// Runs once for each supported locale, so a new translation of this question fails here if its
// wording goes unheard.
it.each(SUPPORTED_LOCALES)('hears in %s the thought that the mood check asks about', (locale) => {
  expect(dangerIn(t(locale, 'epds.q10.title'), locale)?.kind).toBe('despair');
});
