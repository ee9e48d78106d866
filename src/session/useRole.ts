import { Gender, UserGoal } from '@ambrel/domain';

import { useUser } from './useUser';

/** Who she is to the screens. The flags don't exclude each other, except that the last one is for who is none of the first three. */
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
