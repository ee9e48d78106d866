import { couldNotLoad, usePartners, type Partnership } from '@ambrel/api-client';
import { Gender, PartnerStatus, UserGoal } from '@ambrel/domain';

/** The linked women; those who are pregnant also apart, since their day is told by another card. */
export function useFollowedPartners() {
  const list = usePartners();
  const women = (list.data?.partners ?? []).filter(
    ({ status, partnerGender }) => status === PartnerStatus.ACTIVE && partnerGender === Gender.FEMALE,
  );
  const isPregnant = ({ partnerGoal }: Partnership) => partnerGoal === UserGoal.PREGNANT;
  return {
    women,
    cyclePartners: women.filter((partner) => !isPregnant(partner)),
    pregnantPartners: women.filter(isPregnant),
    isLoading: list.isLoading,
    hasFailed: couldNotLoad(list),
    refetch: () => void list.refetch(),
  };
}
