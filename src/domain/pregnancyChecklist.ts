/*
 * Builds the list of things to do during a pregnancy, each with the week by which it is due. A
 * compact table holds the facts of the tasks, and one pass while the module loads turns each row
 * into an item with keys into the app's texts. Those keys are derived from the task's id, so a
 * renamed task needs its texts moved as well. The rows stand in order of week, and the finished
 * list keeps that order.
 */
import { textKey, type TextKey } from '@/texts';

export interface ChecklistItem {
  /** The service keeps what is done by this name. */
  id: string;
  /** The week of pregnancy by which it is due. */
  week: number;
  category: 'appointment' | 'test' | 'preparation' | 'shopping' | 'education';
  titleKey: TextKey;
  descriptionKey?: TextKey;
}

/**
 * The flag says that the task has a description text besides its title. It steers the mapping
 * below and does not reach the finished item.
 */
type Task = Pick<ChecklistItem, 'id' | 'week' | 'category'> & { isExplained?: boolean };

const TASKS: readonly Task[] = [
  { id: 'first-prenatal-visit', week: 8, category: 'appointment', isExplained: true },
  { id: 'prenatal-vitamins', week: 8, category: 'preparation', isExplained: true },
  { id: 'blood-tests-initial', week: 10, category: 'test', isExplained: true },
  { id: 'dental-checkup', week: 10, category: 'appointment', isExplained: true },
  { id: 'nt-scan', week: 12, category: 'test', isExplained: true },
  { id: 'announce-pregnancy', week: 12, category: 'preparation' },
  { id: 'first-trimester-screening', week: 12, category: 'test', isExplained: true },
  { id: 'maternity-clothes', week: 14, category: 'shopping' },
  { id: 'amniocentesis-option', week: 16, category: 'test', isExplained: true },
  { id: 'gender-reveal-decision', week: 16, category: 'preparation' },
  { id: 'anatomy-scan', week: 20, category: 'test', isExplained: true },
  { id: 'nursery-planning', week: 20, category: 'preparation' },
  { id: 'baby-registry', week: 20, category: 'shopping', isExplained: true },
  { id: 'research-childcare', week: 22, category: 'education' },
  { id: 'glucose-tolerance-test', week: 24, category: 'test', isExplained: true },
  { id: 'birth-class-signup', week: 24, category: 'education', isExplained: true },
  { id: 'baby-name-list', week: 24, category: 'preparation' },
  { id: 'rhogam-test', week: 26, category: 'test', isExplained: true },
  { id: 'rhogam-injection', week: 28, category: 'appointment', isExplained: true },
  { id: 'kick-counting-start', week: 28, category: 'preparation', isExplained: true },
  { id: 'breastfeeding-class', week: 30, category: 'education' },
  { id: 'biweekly-visits', week: 32, category: 'appointment', isExplained: true },
  { id: 'pediatrician-selection', week: 34, category: 'preparation', isExplained: true },
  { id: 'gbs-test', week: 35, category: 'test', isExplained: true },
  { id: 'hospital-bag-plan', week: 35, category: 'preparation', isExplained: true },
  { id: 'freezer-meals', week: 35, category: 'preparation', isExplained: true },
  { id: 'car-seat-purchase', week: 36, category: 'shopping' },
  { id: 'newborn-essentials', week: 36, category: 'shopping', isExplained: true },
  { id: 'birth-plan', week: 37, category: 'preparation', isExplained: true },
  { id: 'pack-hospital-bag', week: 37, category: 'preparation' },
  { id: 'weekly-visits', week: 38, category: 'appointment', isExplained: true },
  { id: 'install-car-seat', week: 38, category: 'preparation', isExplained: true },
  { id: 'postpartum-supplies', week: 38, category: 'shopping' },
  { id: 'labor-signs-review', week: 39, category: 'education', isExplained: true },
  { id: 'emergency-contacts-ready', week: 39, category: 'preparation' },
];

/**
 * toCamelCase is called here before its own line is reached. That works because function
 * declarations are hoisted; as a const arrow function it would throw while the module loads.
 */
export const PREGNANCY_CHECKLIST_ITEMS: readonly Readonly<ChecklistItem>[] = TASKS.map(
  ({ isExplained, ...task }) => {
    // For 'gbs-test' this is 'checklist.gbsTest', so the title key becomes
    // 'checklist.gbsTest.title'.
    const texts = `checklist.${toCamelCase(task.id)}`;
    const item = { ...task, titleKey: textKey(`${texts}.title`) };
    // Without the flag the property is left out altogether: 'announce-pregnancy' gets a title key
    // and no descriptionKey.
    return isExplained ? { ...item, descriptionKey: textKey(`${texts}.description`) } : item;
  },
);

/**
 * Drops each hyphen that a word character follows and raises that character: 'blood-tests-initial'
 * gives 'bloodTestsInitial'. A digit after a hyphen would stay as it is.
 */
function toCamelCase(id: string): string {
  return id.replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase());
}
