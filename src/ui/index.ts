export { BarChart, type BarChartProps } from './charts/BarChart';
export { ChartCard, type ChartCardProps, type ChartLegendEntry } from './charts/ChartCard';
export type { ChartBaseline, ValueBand } from './charts/chartParts';
export { ChartFrame, ChartText } from './charts/ChartFrame';
export { LineChart, type AxisLabel, type LineChartProps } from './charts/LineChart';
export type { BarDatum } from './charts/useBarChart';
export { dashesOrDots, type ChartMarker, type IndexBand, type LineSeries } from './charts/useLineChart';
export { Composer, type ComposerProps } from './chat/Composer';
export { MessageBubble, type MessageBubbleProps } from './chat/MessageBubble';
export { useNewestInView } from './chat/useNewestInView';
export { TypingIndicator, type TypingIndicatorProps } from './chat/TypingIndicator';
export { Accordion, type AccordionProps } from './components/Accordion';
export { AnimatedSection, type AnimatedSectionProps } from './components/AnimatedSection';
export { Badge, type BadgeProps } from './components/Badge';
export { Button, type ButtonProps } from './components/Button';
export { Card, type CardProps } from './components/Card';
export { Chip, type ChipProps } from './components/Chip';
export { ChoiceChips, roomyChip, type ChoiceChipsProps } from './components/ChoiceChips';
export {
  CyclePositionBar,
  type CycleBarSegment,
  type CyclePositionBarProps,
} from './components/CyclePositionBar';
export { DatePickerField, type DatePickerFieldProps } from './components/DatePickerField';
export { Divider } from './components/Divider';
export { EmptyState, type EmptyStateProps } from './components/EmptyState';
export { ForwardChevron } from './components/ForwardChevron';
export type { IconName } from './components/icon';
export { IconBadge, type IconBadgeProps } from './components/IconBadge';
export { IconButton, type IconButtonProps } from './components/IconButton';
export { MonthHeader } from './components/MonthHeader';
export { Notice, type NoticeProps } from './components/Notice';
export { ProgressBar, type ProgressBarProps } from './components/ProgressBar';
export { SegmentedChoice, type SegmentedChoiceProps } from './components/SegmentedChoice';
export { Select, type SelectOption, type SelectProps } from './components/Select';
export { SelectableTile, type SelectableTileProps } from './components/SelectableTile';
export { Skeleton, type SkeletonProps } from './components/Skeleton';
export { SkeletonCard } from './components/SkeletonCard';
export { SkeletonForm } from './components/SkeletonForm';
export { SkeletonText, type SkeletonTextProps } from './components/SkeletonText';
export { Text, type TextProps } from './components/Text';
export { TextInput, type TextInputProps } from './components/TextInput';
export { TimePickerField, type TimePickerFieldProps } from './components/TimePickerField';
export { TextLink, type TextLinkProps } from './components/TextLink';
export { Toggle, ToggleLine, ToggleMark, type ToggleProps } from './components/Toggle';
export { UserAvatar, type UserAvatarProps } from './components/UserAvatar';
export { enumKey, mbtiTypeInfo, toEnum } from './enumHelpers';
export { CodeField, EmailField, NewPasswordField } from './form/fields';
export { FormMessage } from './form/FormMessage';
export { describeFailure, useAttempt } from './form/useAttempt';
export { useForm } from './form/useForm';
export { useOneAtATime } from './form/useOneAtATime';
export { useSave, useSaveEach, type SaveMessages } from './form/useSave';
export { Markdown, type MarkdownProps, type MarkdownStyles } from './markdown/Markdown';
export { BottomSheet, type BottomSheetProps } from './overlays/BottomSheet';
export {
  ConfirmProvider,
  useCloseConfirm,
  useConfirm,
  type ConfirmAction,
  type ConfirmOptions,
} from './overlays/ConfirmProvider';
export { Dialog, type DialogProps } from './overlays/Dialog';
export { Overlay } from './overlays/Overlay';
export { PictureViewer, type PictureViewerProps } from './overlays/PictureViewer';
export { SlideToConfirm, type SlideToConfirmProps } from './overlays/SlideToConfirm';
export { SnackbarProvider, useSnackbar, type SnackbarOptions } from './overlays/SnackbarProvider';
export { LabelValueRow, type LabelValueRowProps } from './rows/LabelValueRow';
export { DividedRows, ListGroup, type ListGroupProps } from './rows/ListGroup';
export { ListRow, type ListRowProps } from './rows/ListRow';
export { RadioRows, type RadioOption, type RadioRowsProps } from './rows/RadioRows';
export { SwitchRow, type SwitchRowProps } from './rows/SwitchRow';
export { useSnackbarClearance } from './overlays/ToastLayer';
export { ErrorBoundary } from './screen/ErrorBoundary';
export { ErrorRetry } from './screen/ErrorRetry';
export { ScreenContainer, useTabBarRoom, type ScreenContainerProps } from './screen/ScreenContainer';
export { ScreenHeader, useGoBack, type ScreenHeaderProps } from './screen/ScreenHeader';
export { TabletProvider, useIsTablet, useIsWideTablet } from './screen/TabletProvider';
export { blendColors, contrastRatio, legibleColor, readableOn, withOpacity } from './theme/colors';
export { ANIMATION, useReducedMotion } from './theme/motion';
export { getEpdsRiskConfig, type EpdsRiskConfig } from './theme/epdsRisk';
export { getPhaseColor } from './theme/phaseColor';
export { getAvailableThemes, getTheme, getThemeDefinition, registerTheme } from './theme/registry';
export { resolveTheme, SHAPE_OVERRIDES } from './theme/resolveTheme';
export { DEFAULT_LOOK, ThemeProvider, useTheme, type ThemePreferences } from './theme/ThemeProvider';
export type { ColorScheme, Theme, ThemeColors, ThemeDefinition } from './theme/types';
export { parseTypedNumber } from './typedNumber';
export { useAiAvailable } from './useAiAvailable';
export { haptics } from '@/platform/haptics';
