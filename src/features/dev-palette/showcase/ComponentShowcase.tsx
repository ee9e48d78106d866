/*
 * Stacks the blocks of the showcase in a single column. The blocks take no props and keep what
 * state they need to themselves, so one can be moved or removed without touching the rest. They
 * mount together with this component and lose their state when it unmounts.
 */
import { Stack } from '@/ui';

import { Cards, Chips, CycleBar, Progress, Texts, Toggles, Badges, Buttons } from './basics';
import { ChatBlock, PictureBlock } from './chat';
import { ChartBlock } from './charts';
import { AccordionBlock, Fields, SelectBlock } from './fields';
import { MarkdownBlock } from './markdown';
import { Avatars, ChipStates, EmptyStates, Icons, LongTexts, Skeletons, Tiles } from './states';
import { Choices, Headers, Notices, Rows } from './rows';
import { ConfirmBlock, DialogBlock, SheetBlock, SlideBlock, SnackbarBlock } from './overlays';

/**
 * A block written elsewhere in the showcase does not appear until it is placed in this list.
 */
export function ComponentShowcase() {
  return (
    <Stack gap="xl">
      <Buttons />
      <Texts />
      <Chips />
      <Badges />
      <Cards />
      <Toggles />
      <Progress />
      <CycleBar />
      <SelectBlock />
      <AccordionBlock />
      <DialogBlock />
      <SnackbarBlock />
      <ConfirmBlock />

      <Headers />
      <Rows />
      <Choices />
      <Notices />
      <Fields />
      <ChipStates />
      <Tiles />
      <Icons />
      <Avatars />
      <Skeletons />
      <SheetBlock />
      <SlideBlock />
      <EmptyStates />
      <LongTexts />
      <MarkdownBlock />
      <ChartBlock />
      <PictureBlock />
      <ChatBlock />
    </Stack>
  );
}
