import { Gender, UserGoal } from '@ambrel/domain';

import { useUser } from './useUser';

/**
 * Who she is to the screens. Her gender and her goal are chosen apart from each other, so that several flags can be true
 * at once; `isFemaleNotPregnant` is true for who is neither male nor pregnant nor has just given birth.
 */
export function useRole() {
  const user = useUser();
  const goal = Object.values(UserGoal).find((known) => known === user?.goal) ?? UserGoal.TRACKING;

  const isMale = user?.gender === Gender.MALE;
  const isPregnant = goal === UserGoal.PREGNANT;
  const isPostpartum = goal === UserGoal.POSTPARTUM;
  return {
    goal,
    isMale,
    isPregnant,
    isPostpartum,
    isTrying: goal === UserGoal.PREGNANCY,
    isFemaleNotPregnant: !isMale && !isPregnant && !isPostpartum,
  };
}
