/*
 * Wraps the fields passed as children in a scrolling form and places the cancel and submit buttons
 * below the scroll area, where they stay visible. Cancelling goes back without saving. The calling
 * screen decides when the form is valid and what submitting does.
 */
import type { ReactNode } from 'react';
import { Form } from '../../../design-system/form/Form';
import { KeyboardAwareScrollView } from '../../../design-system/inputs/KeyboardAwareScrollView';
import { Column } from '../../../design-system/layout/Column';
import { HeaderSpacer } from '../../../design-system/layout/HeaderSpacer';
import { Spacer } from '../../../design-system/layout/Spacer';
import { Screen } from '../../../design-system/screen/Screen';
import { useAppNavigation } from '../../../navigation/routes';
import { ButtonsSection } from './ButtonsSection';

/**
 * The promise from onSubmit is not awaited and its result is dropped, so the caller has to handle
 * failures, navigation and the blocking of repeated submits through isValid.
 */
type AddressFormScreenProps = { children: ReactNode; isValid: boolean; onSubmit: () => Promise<unknown> };

/** The layout of the address forms: scrolling fields above fixed buttons. */
export function AddressFormScreen({ children, isValid, onSubmit }: AddressFormScreenProps) {
  const navigation = useAppNavigation();
  return (
    <Screen>
      <KeyboardAwareScrollView extraScrollHeight={60}>
        <HeaderSpacer />
        <Column space={2}>
          <Form>{children}</Form>
        </Column>
        <Spacer size={2} />
      </KeyboardAwareScrollView>
      <Column>
        <Spacer size={1} />
        <ButtonsSection
          handleCancel={() => navigation.goBack()}
          handleSubmit={() => void onSubmit()}
          isValid={isValid}
        />
        <Spacer size={1} />
      </Column>
    </Screen>
  );
}
