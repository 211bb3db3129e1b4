import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Form } from '../../design-system/form/Form';
import { SubmitButton } from '../../design-system/form/SubmitButton';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Column } from '../../design-system/layout/Column';
import { HeaderSpacer } from '../../design-system/layout/HeaderSpacer';
import { Spacer } from '../../design-system/layout/Spacer';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { Pressable } from '../../design-system/press/Pressable';
import { Screen } from '../../design-system/screen/Screen';
import { Typography } from '../../design-system/text/Typography';
import { globalStyles } from '../../design-system/theme/globalStyles';
import { theme } from '../../design-system/theme/theme';
import { useVerificationReport } from '../../session/useVerificationRecord';
import { AdditionalDocumentsRequired } from '../checks/AdditionalDocumentsRequired';

type QuestionnaireScreenProps = {
  description: ReactNode;
  children: ReactNode;
  saveText?: string;
  canSave: boolean;
  /** Also called when the button is disabled, so that the form can mark what is missing. */
  onSave: () => void;
  /** Whether the exchange requires another document. If so, a notice opens with the form. */
  isDocumentMissing?: boolean;
  /** px between the keyboard and the field that has the focus */
  extraScrollHeight?: number;
};

/** A page of the questionnaire, with a save button at the end. */
export function QuestionnaireScreen({
  description,
  children,
  saveText = 'Save',
  canSave,
  onSave,
  isDocumentMissing = false,
  extraScrollHeight,
}: QuestionnaireScreenProps) {
  const [isNoticeRead, setIsNoticeRead] = useState(false);
  return (
    <Screen>
      <KeyboardAwareScrollView extraScrollHeight={extraScrollHeight}>
        <HeaderSpacer size={10} />
        <Column space={2}>
          <Typography variant="body3" color={theme.color.lightGray[200]}>
            {description}
          </Typography>
          <Form>
            {children}
            <View>
              <SubmitButton isDisabled={!canSave} onPress={onSave} testID="questionnaire-save">
                {saveText}
              </SubmitButton>
              {!canSave && (
                <Pressable accessible={false} tabIndex={-1} onPress={onSave} style={StyleSheet.absoluteFill} />
              )}
            </View>
          </Form>
        </Column>
        {/* Room for persistent toasts, which would cover the button */}
        <Spacer size={12} />
      </KeyboardAwareScrollView>
      <AdditionalDocumentsRequired
        isOpen={isDocumentMissing && !isNoticeRead}
        onDismiss={() => setIsNoticeRead(true)}
      />
    </Screen>
  );
}

type QuestionnaireLoaderProps = {
  /** Whether the questions failed to load. They are requested again automatically. */
  hasFailed?: boolean;
};

/** Shown until the questions and the stored answers have loaded. */
export function QuestionnaireLoader({ hasFailed = false }: QuestionnaireLoaderProps) {
  const { status } = useVerificationReport('verification.individual');
  return (
    <Screen>
      <NoMatchingResult status={hasFailed || status === 'failed' ? 'failed' : 'loading'} style={globalStyles.flex} />
    </Screen>
  );
}
