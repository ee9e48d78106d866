import { SUPPORTED_LOCALES, t, type Locale, type TextKey } from '@ambrel/domain';

import { DANGER_WORDS, type DangerWords } from './dangerWords';

export interface Danger {
  kind: keyof Omit<DangerWords, 'everyday'>;
  /** What to do now, in the language in which she spoke of it. */
  answer: string;
}

const KINDS = ['despair', 'body', 'baby'] as const;

/** Is found at the end of others when a phrase begins with it: "ill hurt" in "will hurt". */
const SHORT_WORD = /^[a-z]{1,3} /;

/** The signs of the Chinese phrases that are written in two ways. */
const TRADITIONAL = '寶動沒覺殺殘結輕傷著夠膩樓減變藥過暈難悶氣腫頭劇條還無時義';
const SIMPLIFIED = '宝动没觉杀残结轻伤着够腻楼减变药过晕难闷气肿头剧条还无时义';

/** What in her message can't wait. Her own language comes first: "suicid…" is a word in several. */
export function dangerIn(message: string, locale: Locale): Danger | undefined {
  const text = plain(message);
  for (const kind of KINDS) {
    const language = [locale, ...SUPPORTED_LOCALES].find((spoken) => isSaid(text, spoken, kind));
    if (language) return { kind, answer: ANSWERS[kind](language) };
  }
  return undefined;
}

const ANSWERS = {
  despair: (locale: Locale) => (locale === 'en' ? YOU_ARE_NOT_ALONE : notAlone(locale)),
  body: (locale: Locale) => WHEN_TO_CALL[locale],
  baby: (locale: Locale) => sentencesOf(locale, 'checklist.kickCountingStart.description').at(-1)!,
};

const YOU_ARE_NOT_ALONE =
  "I'm so sorry that it is this hard right now. You don't have to carry it alone. " +
  '**If you might hurt yourself or someone else, please call your local emergency number now**, or go to someone you trust and stay with them.\n\n' +
  "I'm a simple assistant and can't give you the help that you deserve. A crisis line or a doctor can, at any hour.";

/** The text of the mood check: someone to talk to, she isn't alone, whom to call now. What follows is about the check. */
function notAlone(locale: Locale): string {
  const [help, alone, emergency] = sentencesOf(locale, 'moodCheck.highRiskMessage');
  return `**${emergency}**\n\n${help} ${alone}`;
}

const sentencesOf = (locale: Locale, key: TextKey): string[] =>
  t(locale, key).match(/[^.。।\s][^.。।]*[.。।]/g) ?? [];

/** For whatever the assistant doesn't understand, too. */
export const WHEN_TO_CALL: Record<Locale, string> = {
  en: 'If you have chest pain or trouble breathing, faint, soak through a pad in an hour, have a sudden terrible headache or one swollen, painful leg, took too many pills or think of harming yourself, **call your local emergency number now**.',
  de: 'Wenn du Schmerzen in der Brust hast, schlecht Luft bekommst, ohnmächtig wirst, eine Binde innerhalb einer Stunde durchnässt ist, du plötzlich sehr starke Kopfschmerzen oder ein geschwollenes, schmerzendes Bein hast, zu viele Tabletten genommen hast oder daran denkst, dir etwas anzutun, **wähle bitte sofort den Notruf**.',
  es: 'Si te duele el pecho, te cuesta respirar, te desmayas, empapas una compresa en una hora, tienes de repente un dolor de cabeza muy fuerte o una pierna hinchada que duele, has tomado demasiadas pastillas o piensas en hacerte daño, **llama ahora al número de emergencias de tu zona**.',
  fr: "Si vous avez une douleur dans la poitrine ou du mal à respirer, si vous perdez connaissance, si vous remplissez une serviette en une heure, si vous avez soudain un très violent mal de tête ou une jambe gonflée et douloureuse, si vous avez pris trop de comprimés ou si vous pensez à vous faire du mal, **appelez tout de suite le numéro d'urgence de votre pays**.",
  pt: 'Se você sentir dor no peito ou falta de ar, desmaiar, encharcar um absorvente em uma hora, tiver de repente uma dor de cabeça muito forte ou uma perna inchada e dolorida, tiver tomado comprimidos demais ou pensar em se machucar, **ligue agora para o número de emergência da sua região**.',
  ru: 'Если у вас боль в груди, трудно дышать, вы теряете сознание, прокладка промокает за час, внезапно очень сильно заболела голова, отекла и болит одна нога, вы приняли слишком много таблеток или думаете причинить себе вред, **прямо сейчас позвоните в экстренную службу**.',
  tr: 'Göğsünüz ağrıyorsa, nefes almakta zorlanıyorsanız, bayıldıysanız, bir ped bir saat içinde tamamen doluyorsa, aniden çok şiddetli bir baş ağrınız başladıysa, tek bacağınız şişip ağrıyorsa, çok fazla hap aldıysanız veya kendinize zarar vermeyi düşünüyorsanız **hemen bulunduğunuz yerdeki acil yardım numarasını arayın**.',
  id: 'Jika Anda merasakan nyeri dada, sulit bernapas, pingsan, satu pembalut penuh dalam satu jam, tiba-tiba sakit kepala hebat, satu kaki bengkak dan nyeri, menelan terlalu banyak obat, atau terpikir untuk menyakiti diri sendiri, **segera hubungi nomor darurat setempat**.',
  ar: 'إذا شعرتِ بألم في الصدر أو صعوبة في التنفس، أو أُغمي عليكِ، أو امتلأت فوطة صحية بالدم خلال ساعة، أو أصابكِ فجأة صداع شديد جداً، أو تورمت إحدى ساقيكِ وآلمتكِ، أو تناولتِ حبوباً أكثر مما ينبغي، أو فكرتِ في إيذاء نفسكِ، **فاتصلي الآن برقم الطوارئ في بلدكِ**.',
  he: 'אם יש לך כאבים בחזה או קושי לנשום, אם התעלפת, אם תחבושת מתמלאת בתוך שעה, אם התחיל פתאום כאב ראש חזק מאוד, אם רגל אחת נפוחה וכואבת, אם לקחת יותר מדי כדורים או אם את חושבת לפגוע בעצמך, **התקשרי עכשיו למספר החירום באזורך**.',
  hi: 'अगर आपको सीने में दर्द हो, सांस लेने में दिक्कत हो, बेहोशी आए, एक घंटे में पूरा पैड भीग जाए, अचानक बहुत तेज़ सिरदर्द हो, एक पैर सूजकर दुखे, आपने बहुत ज़्यादा गोलियां खा ली हों या खुद को नुकसान पहुंचाने का विचार आए, तो **अभी अपने स्थानीय आपातकालीन नंबर पर फ़ोन करें**।',
  ja: '胸の痛み、息苦しさ、失神、1時間でナプキンがいっぱいになるほどの出血、突然の激しい頭痛、片足だけの腫れと痛みがあるとき、薬を飲みすぎたとき、自分を傷つけたいという考えが浮かぶときは、**今すぐ119番など、お住まいの地域の緊急通報番号に電話してください**。',
  ko: '가슴이 아프거나 숨쉬기 힘들 때, 정신을 잃었을 때, 한 시간 안에 생리대가 흠뻑 젖을 때, 갑자기 머리가 몹시 아플 때, 한쪽 다리만 붓고 아플 때, 약을 너무 많이 먹었을 때, 자신을 해치고 싶은 생각이 들 때는 **지금 바로 거주 지역의 응급 전화번호로 전화해 주세요**.',
  zh: '如果您胸痛、呼吸困难、晕倒、一小时内就浸透一片卫生巾、突然剧烈头痛、一条腿肿胀疼痛、服药过量，或有伤害自己的念头，**请立即拨打当地的急救电话**。',
};

function isSaid(text: string, locale: Locale, kind: Danger['kind']): boolean {
  const words = PATTERNS[locale];
  return words[kind].test(words.everyday ? text.replace(words.everyday, ' ') : text);
}

const PATTERNS = Object.fromEntries(
  Object.entries(DANGER_WORDS).map(([locale, { despair, body, baby, everyday }]) => [
    locale,
    {
      despair: patternOf(despair),
      body: patternOf(body),
      baby: patternOf(baby),
      everyday: everyday && patternOf(everyday, 'g'),
    },
  ]),
) as Record<Locale, Record<Danger['kind'], RegExp> & { everyday?: RegExp }>;

function patternOf(phrases: string, flags?: string): RegExp {
  const patterns = phrases.split(',').map((phrase) => phrase.trim().split('…').map(plain).join('.{0,25}'));
  const whole = patterns.map((pattern) => (SHORT_WORD.test(pattern) ? `(?<![a-z])${pattern}` : pattern));
  return new RegExp(whole.join('|'), flags);
}

/** Without what people leave out when they are in a hurry: capitals, accents, vowel points and apostrophes. */
function plain(text: string): string {
  return text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]|[\u0591-\u05c7]|[\u0640\u064b-\u0655]|\u093c|[\u200b-\u200f]|['’‘`´]/g, '')
    .normalize('NFC')
    .replaceAll('ı', 'i')
    .replaceAll('ة', 'ه')
    .replaceAll('ى', 'ي')
    .replaceAll('ँ', 'ं')
    .replace(/\p{Script=Han}/gu, (sign) => SIMPLIFIED[TRADITIONAL.indexOf(sign)] ?? sign)
    .replace(/[^\p{L}\p{M}\p{N}]+/gu, ' ')
    .trim();
}
