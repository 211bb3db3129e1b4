/*
 * Lays out the row of buttons below the leg cards: one that closes the cards on the left, and
 * those that add a hedge or a leg on the right. It keeps no state, so the parent decides what is
 * shown or disabled and handles each press.
 */
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

/**
 * With 19 legs the add button is still there; with 20 it disappears.
 */
const MAX_LEGS = 20;

type Props = {
  selectedStrategy: string;
  /**
   * Greys the hedge button out but keeps it in place, whereas the button for legs is removed when
   * it doesn't apply.
   */
  cannotAddHedge: boolean;
  onAddLeg: () => void;
  onAddHedgeLeg: () => void;
  /** Complete ones */
  legs: readonly unknown[];
  /** Closes all cards */
  onShowAll: () => void;
  /**
   * Also sets the alignment: without the left button, the others are pushed to the right edge.
   */
  shouldDisplayShowAll: boolean;
};

export const CreateBlockRFQAddLegButtons = (props: Props) => (
  <HStack space={1} justifyContent={props.shouldDisplayShowAll ? 'space-between' : 'flex-end'}>
    {props.shouldDisplayShowAll && (
      <Button
        xsmall
        variant="secondary"
        aria-label={t('CreateBlockRFQAddLegButtons.showAll')}
        onPress={props.onShowAll}
        testID="close-cards"
      >
        <Icon name="chevronUp" size={20} />
      </Button>
    )}
    <HStack space={1}>
      <AddButton
        text={t('CreateBlockRFQAddLegButtons.addHedge')}
        isDisabled={props.cannotAddHedge}
        onPress={props.onAddHedgeLeg}
        testID="add-hedge"
      />
      {props.selectedStrategy === 'Custom' && props.legs.length < MAX_LEGS && (
        <AddButton text={t('CreateBlockRFQAddLegButtons.addLeg')} onPress={props.onAddLeg} testID="add-leg" />
      )}
    </HStack>
  </HStack>
);

type AddButtonProps = { text: string; isDisabled?: boolean; onPress: () => void; testID: string };

/**
 * The remaining props, onPress and testID, go straight to Button. The color is set on icon and
 * text separately, so both have to follow isDisabled.
 */
function AddButton({ text, isDisabled, ...props }: AddButtonProps) {
  const color = isDisabled ? theme.color.darkGray[10] : theme.color.lightGray[0];
  return (
    <Button xsmall variant="secondary" disabled={isDisabled} {...props}>
      <HStack space={0.5}>
        <Icon name="plus" size={20} color={color} />
        <Typography variant="body4SemiBold" color={color}>
          {text}
        </Typography>
      </HStack>
    </Button>
  );
}
