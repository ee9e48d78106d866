import { isSigningOut } from '@ambrel/api-client';
import { createContext, useCallback, useContext, useEffect, useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { useAuthStore } from '@/session';
import { Button, type ButtonProps } from '../components/Button';
import { Glyph, type IconName } from '../components/Icon';
import { Stack } from '../components/Stack';
import { Text } from '../components/Text';
import { useTheme } from '../theme/ThemeProvider';
import { Dialog } from './Dialog';

export interface ConfirmAction {
  label: string;
  /** By default the first action is primary and the others are ghosts. */
  variant?: ButtonProps['variant'];
  /** Runs once the dialog has closed. */
  onPress?: () => unknown;
}

export interface ConfirmOptions {
  title: string;
  message?: string;
  icon?: IconName;
  iconColor?: string;
  actions?: ConfirmAction[];
  /**
   * Takes no press as long as a double tap may last, whose second half would answer it. A question in the place of the one
   * before always does.
   */
  isHeldBack?: boolean;
  /** She closed the dialog without choosing. */
  onDismiss?: () => void;
}

type Confirm = (options: ConfirmOptions) => void;

const ConfirmContext = createContext<Confirm | null>(null);

/** Opens the app's one confirmation dialog. Another call replaces it. What she chose arrives in the actions. */
export function useConfirm(): Confirm {
  const confirm = useContext(ConfirmContext);
  if (!confirm) throw new Error('useConfirm must be used within ConfirmProvider');
  return confirm;
}

/** Two taps within this time are one double tap. */
export const DOUBLE_TAP_MS = 400;

export function ConfirmProvider({ children }: { children: ReactNode }) {
  const [question, setQuestion] = useState<ConfirmOptions | null>(null);
  const [isHeldBack, setIsHeldBack] = useState(false);
  const unanswered = useRef<ConfirmOptions | null>(null);

  const holdBack = useCallback(() => {
    setIsHeldBack(true);
    setTimeout(() => setIsHeldBack(false), DOUBLE_TAP_MS);
  }, []);
  const ask = useCallback(
    (options: ConfirmOptions | null) => {
      if (options && isSigningOut()) return; // it is for her, and she has signed out
      unanswered.current = options;
      setQuestion(options);
      if (options?.isHeldBack) holdBack();
    },
    [holdBack],
  );

  // A question may name what is hers. It must not wait for the next person.
  useEffect(
    () =>
      useAuthStore.subscribe(
        (now, before) => before.userId !== null && now.userId !== before.userId && ask(null),
      ),
    [ask],
  );

  /** Once: on a busy phone a second press comes before the dialog is gone. */
  const answer = useCallback(
    (options: ConfirmOptions, follow?: () => unknown) => {
      if (unanswered.current !== options) return;
      ask(null);
      follow?.(); // may ask again, which keeps the dialog open
      if (unanswered.current) holdBack();
    },
    [ask, holdBack],
  );
  const dismiss = useCallback(() => {
    const options = unanswered.current;
    if (options) answer(options, options.onDismiss);
  }, [answer]);

  return (
    <ConfirmContext.Provider value={ask}>
      {children}
      <Dialog visible={question !== null} onClose={() => !isHeldBack && dismiss()}>
        <View style={{ pointerEvents: isHeldBack ? 'none' : 'auto' }}>
          {question && <Question {...question} onChoose={({ onPress }) => answer(question, onPress)} />}
        </View>
      </Dialog>
    </ConfirmContext.Provider>
  );
}

interface QuestionProps extends ConfirmOptions {
  onChoose: (action: ConfirmAction) => void;
}

function Question({ title, message, icon, iconColor, actions = [], onChoose }: QuestionProps) {
  const { colors, spacing, typography } = useTheme().theme;
  const textAlign = icon ? 'center' : 'auto';
  return (
    <>
      {icon && (
        <Glyph
          name={icon}
          size={34}
          color={iconColor ?? colors.primary}
          style={{ alignSelf: 'center', marginBottom: spacing.sm }}
        />
      )}
      <Text
        variant="heading"
        accessibilityRole="header"
        align={textAlign}
        style={{ marginBottom: message ? spacing.sm : spacing.lg }}>
        {title}
      </Text>
      {!!message && (
        <Text
          color="textSecondary"
          align={textAlign}
          style={{ lineHeight: typography.sizes.md * 1.4, marginBottom: spacing.lg }}>
          {message}
        </Text>
      )}
      <Stack gap="sm">
        {actions.map((action, i) => (
          <Button
            key={action.label}
            title={action.label}
            variant={action.variant ?? (i === 0 ? 'primary' : 'ghost')}
            onPress={() => onChoose(action)}
          />
        ))}
      </Stack>
    </>
  );
}
