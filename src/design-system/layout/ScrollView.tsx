import type { ComponentProps } from 'react';
import { ScrollView as PlatformScrollView } from 'react-native';
import { HeaderSpacer } from './HeaderSpacer';
import { Spacer } from './Spacer';

export type ScrollViewProps = ComponentProps<typeof PlatformScrollView> & {
  withoutTopInset?: boolean;
  withoutBottomInset?: boolean;
  /** Spacing units of 8 px before the content, which scrolls under the header */
  topInset?: number;
  /** Spacing units of 8 px after the content */
  bottomInset?: number;
};

export function ScrollView({
  children,
  withoutTopInset,
  withoutBottomInset,
  topInset = 13.5,
  bottomInset = 12.5,
  ...props
}: ScrollViewProps) {
  return (
    <PlatformScrollView showsHorizontalScrollIndicator={false} showsVerticalScrollIndicator={false} {...props}>
      {!withoutTopInset && <HeaderSpacer size={topInset} />}
      {children}
      {!withoutBottomInset && <Spacer size={bottomInset} />}
    </PlatformScrollView>
  );
}
