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
])('hears in "%s": %s', (message, kind) => {
  expect(dangerIn(message, 'en')?.kind).toBe(kind);
});

it('answers in the language that she speaks, her own first where it could be several', () => {
  const emergency = /^\*\*[^.]+llama ahora al número de emergencias de tu zona\.\*\*/;
  expect(dangerIn('quiero morir', 'en')?.answer).toMatch(emergency);
  expect(dangerIn('suicidio', 'es')?.answer).toMatch(emergency);
  expect(dangerIn('Mein Baby bewegt sich nicht', 'en')?.answer).toMatch(
    /^Bewegt es sich weniger als sonst, ruf sofort/,
  );
});

it.each(SUPPORTED_LOCALES)('hears in %s the thought that the mood check asks about', (locale) => {
  expect(dangerIn(t(locale, 'epds.q10.title'), locale)?.kind).toBe('despair');
});
