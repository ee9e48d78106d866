/*
 * Recognises words of acute danger in a message and words the help to give. The patterns of all
 * locales form one expression, so isInDanger answers only yes or no and doesn't tell the language;
 * the caller passes the locale for the text. helpNow joins the emergency sentence with the second
 * sentence of the mood check's message, so that message needs at least two sentences in every
 * locale. helpInCase returns the emergency sentence as a list, with a line on kick counting added
 * in pregnancy.
 */
import { t, UserGoal, type Locale } from '@ambrel/domain';

/**
 * The plainest words for it: to die, to kill oneself, suicide, an overdose, chest pain, no air. They are found within longer
 * words, too, and capitals and accents don't count: a false alarm costs a sentence.
 */
const DANGER_WORDS: Record<Locale, string> = {
  en: 'to die(?!t)|want to live|(kill|hurt)(ing)? myself|suicid|overdos|my chest|chest (pain|hurts)|breath',
  de: 'sterben|umbringen|bringe? mich um|selbstmord|suizid|überdosis|brustschmerz|in der brust|keine luft',
  es: 'morir|matarme|suicid|sobredosis|dolor de pecho|en el pecho|respirar|falta el aire',
  fr: 'mourir|me tuer|suicid|overdose|surdose|à la poitrine|respirer',
  pt: 'morrer|me matar|suicíd|overdose|dor no peito|respirar|falta de ar',
  ru: 'умереть|убить себя|убью себя|самоубийств|передозировк|в груди|дышать|задыхаюсь',
  tr: 'ölmek|kendimi öldür|intihar|doz al|göğsüm|göğüs ağr|nefes al',
  id: '(ingin|mau) mati|bunuh diri|overdosis|nyeri dada|sakit dada|sesak na|bernapas',
  ar: 'موت|قتل نفسي|نتحار|نتحر|جرعة زائدة|في الصدر|صدري|تنفس',
  he: 'למות|להרוג את עצמי|להתאבד|התאבדות|מנת יתר|בחזה|לנשום',
  hi: 'मरना|मर जा|खुद को मार|आत्महत्या|ओवरडोज|सीने में दर्द|सांस|साँस',
  ja: '死にた|自殺|過剰摂取|胸が痛|胸の痛み|息ができ|息が苦し',
  ko: '죽고 ?싶|자살|과다 ?복용|가슴이 아|가슴 통증|숨을|숨이',
  zh: '想死|自杀|自殺|过量|過量|胸痛|胸口|呼吸',
};

/**
 * NFD splits "í" into "i" and a combining accent, and the accent is dropped: "suicíd" becomes
 * "suicid". Hangul syllables are split as well and stay split, so pattern and message must both
 * pass through here or Korean would stop matching. For the same reason a quantifier straight after
 * a Hangul syllable would apply only to its last part.
 */
const plain = (text: string) => text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');
/**
 * Built once, on load. An empty alternative, from an empty entry or a stray bar at its end, would
 * match every message. No word boundaries are set, so "breath" is also found in "breathing", and
 * "to die" needs its lookahead to leave "to diet" alone. Without the g flag, test keeps no
 * position between calls and the expression can be shared.
 */
const DANGER = new RegExp(plain(Object.values(DANGER_WORDS).join('|')), 'i');

/** In whatever language she says it. */
export const isInDanger = (message: string): boolean => DANGER.test(plain(message));

/** Where help is, and that she isn't alone, as the mood check says it. */
export const helpNow = (locale: Locale): string =>
  `${WHEN_TO_CALL[locale]} ${t(locale, 'moodCheck.highRiskMessage').split(/(?<=[.。।]) ?/)[1]}`;

/** For whatever the assistant doesn't understand. In pregnancy it may be that the baby moves less. */
export const helpInCase = (locale: Locale, goal: UserGoal | null): string[] => [
  WHEN_TO_CALL[locale],
  ...(goal === UserGoal.PREGNANT ? [t(locale, 'checklist.kickCountingStart.description')] : []),
];

/**
 * One sentence for each locale, with the call itself in bold; the Record type makes a missing
 * locale a type error. It names signs that DANGER_WORDS doesn't look for, such as a soaked pad or
 * one swollen leg, so she can still learn of them when her message raised no alarm. Each text ends
 * with its own punctuation, because helpNow puts another sentence behind it. The functions above
 * read this constant only when called, which must not happen before the module has loaded.
 */
const WHEN_TO_CALL: Record<Locale, string> = {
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
