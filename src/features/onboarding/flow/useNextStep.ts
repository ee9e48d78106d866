import { useNavigation, useRouter, type Href } from 'expo-router';

/** Goes on to the next step, once: a second press arrives when this step is no longer in front. */
export function useNextStep() {
  const router = useRouter();
  const navigation = useNavigation();
  return (step: Href) => {
    if (navigation.isFocused()) router.push(step);
  };
}
