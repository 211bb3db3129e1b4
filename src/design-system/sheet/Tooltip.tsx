import { type ComponentRef, memo, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HStack } from '../layout/HStack';
import { Pressable } from '../press/Pressable';
import { Typography, type TypographyProps } from '../text/Typography';
import { OnboardingComponentIds } from '../tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../tour/useHandleOnboardingComponent';
import { BottomSheet } from './BottomSheet';

interface TooltipProps {
  title?: string;
  /** The underlined text that opens the explanation */
  label?: string;
  description?: string;
  /** Renders no label; the parent opens and closes the explanation */
  isControlled?: boolean;
  isOpen?: boolean;
  onDismiss?: () => void;
  textProps?: TypographyProps;
  children?: ReactNode;
}

/** A term with an explanation in a sheet. */
export const Tooltip = memo(function Tooltip({
  title,
  label,
  description,
  isControlled,
  isOpen,
  onDismiss,
  textProps,
  children,
}: TooltipProps) {
  const [isOpenByLabel, setOpenByLabel] = useState(false);
  const row = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.TOOLTIP, view: row });

  return (
    <>
      {!isControlled && (
        <HStack ref={row} collapsable={false}>
          <Pressable role="button" onPress={() => setOpenByLabel(true)}>
            <Typography variant="body3" isUnderlined {...textProps}>
              {label}
            </Typography>
          </Pressable>
        </HStack>
      )}
      <BottomSheet
        isOpen={(isControlled ? isOpen : undefined) ?? isOpenByLabel}
        onDismiss={isControlled && onDismiss ? onDismiss : () => setOpenByLabel(false)}
        title={title}
        description={description}
        withHeaderCloseButton
        enableDynamicSizing
        hideBottomInset
        withoutBottomBackgroundColor
        headerContainerStyle={styles.header}
      >
        {children && <View style={styles.content}>{children}</View>}
      </BottomSheet>
    </>
  );
});

const styles = StyleSheet.create({
  header: { paddingBottom: 56 },
  content: { marginTop: -48, paddingBottom: 48 },
});
