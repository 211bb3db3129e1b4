import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Form } from '../../design-system/form/Form';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Column } from '../../design-system/layout/Column';
import { Screen } from '../../design-system/screen/Screen';
import { LoginLayout } from '../LoginLayout';

interface LoginFormScreenProps {
  header: ReactNode;
  /** px between the keyboard and the field that has the focus */
  extraScrollHeight?: number;
  children: ReactNode;
}

/** The layout of the login forms. */
export const LoginFormScreen = ({ header, extraScrollHeight, children }: LoginFormScreenProps) => (
  <Screen header={header}>
    <LoginLayout contentContainerStyle={styles.content}>
      <KeyboardAwareScrollView extraScrollHeight={extraScrollHeight}>
        <Column>
          <Form>{children}</Form>
        </Column>
      </KeyboardAwareScrollView>
    </LoginLayout>
  </Screen>
);

// The column has its own margins, so that the page scrolls across the whole width of a window
const styles = StyleSheet.create({ content: { flex: 1, paddingHorizontal: 0 } });
