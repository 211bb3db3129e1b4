import { useState } from 'react';
import { Button, colorsDark } from '../../src/design-system/buttons/Button';
import { CardButton } from '../../src/design-system/buttons/CardButton';
import { Checkbox } from '../../src/design-system/buttons/Checkbox';
import { RadioButton } from '../../src/design-system/buttons/RadioButton';
import { Switch } from '../../src/design-system/buttons/Switch';
import { ToggleButton } from '../../src/design-system/buttons/ToggleButton';
import { HeaderBackButton } from '../../src/design-system/press/HeaderBackButton';
import { Icon } from '../../src/design-system/press/Icon';
import { IconButton } from '../../src/design-system/press/IconButton';
import { Pressable } from '../../src/design-system/press/Pressable';
import { Typography } from '../../src/design-system/text/Typography';
import { theme } from '../../src/design-system/theme/theme';
import { Sample, Samples } from '../Samples';

const variants = Object.keys(colorsDark) as (keyof typeof colorsDark)[];

export function Page() {
  const [isOn, setIsOn] = useState(true);
  const [choice, setChoice] = useState('Cross');
  const [presses, setPresses] = useState(0);
  const count = () => setPresses(presses + 1);
  const { error } = theme.color;

  return (
    <Samples>
      <Sample title={`Buttons, ${presses} presses`}>
        {variants.map((variant) => (
          <Button key={variant} variant={variant} icon="trade" onPress={count}>
            {variant}
          </Button>
        ))}
        <Button isDisabled onPress={count}>
          Disabled
        </Button>
        <Button type="outlined" variant="error" onPress={count}>
          <Icon name="close" size={16} color={error[200]} style={{ marginRight: 8 }} />
          <Typography variant="h6" color={error[200]}>
            Outlined
          </Typography>
        </Button>
        <Button icon="deposit" onPress={count}>
          A label that is much too long for one line of a button
        </Button>
      </Sample>
      <Sample title="Small and smaller" inRow>
        <Button small icon="plus" onPress={count}>
          Small
        </Button>
        <Button xsmall icon="plus" onPress={count}>
          Xsmall
        </Button>
        <Button small xsmall onPress={count}>
          Both
        </Button>
      </Sample>
      <Sample title="Toggles" inRow>
        {[false, true].map((isDisabled) =>
          (['default', 'blockRfq'] as const).map((variant) => (
            <ToggleButton
              key={`${variant}${isDisabled}`}
              label={isDisabled ? 'Disabled' : 'Post-only'}
              variant={variant}
              isDisabled={isDisabled}
              isActive={isOn}
              icon="addCircle"
              iconRight="chevronDown"
              onChange={() => setIsOn(!isOn)}
            />
          )),
        )}
        <ToggleButton label="Reduce-only" isActive={!isOn} onChange={() => setIsOn(!isOn)} />
      </Sample>
      <Sample title="Card buttons" inRow>
        <CardButton label="Positions" count="12" onPress={count} />
        <CardButton label="Open orders" count="3" onPress={count} />
        <CardButton label="Deposit" IconComponent={<Icon name="deposit" size={28} />} onPress={count} />
        <CardButton label="Order history" IconComponent={<Icon name="history" size={20} />} onPress={count} />
      </Sample>
      <Sample title="Switches: of their own, the owner's, disabled" inRow>
        <Switch aria-label="Sounds" value />
        <Switch aria-label="Sounds" value={isOn} ignoreExternalValue={false} onValueChange={setIsOn} />
        <Switch aria-label="Sounds" value disabled />
        <Switch aria-label="Sounds" disabled />
      </Sample>
      <Sample title="Radio buttons">
        {['Cross', 'Isolated'].map((label) => (
          <RadioButton
            key={label}
            label={label}
            status={choice === label ? 'checked' : 'unchecked'}
            onPress={() => setChoice(label)}
          />
        ))}
        <RadioButton label="Disabled" status="unchecked" disabled onPress={count} />
      </Sample>
      <Sample title="Checkboxes">
        <Checkbox isChecked={isOn} onPress={setIsOn} space={1}>
          Don't show this again
        </Checkbox>
        <Checkbox isChecked={!isOn} onPress={() => setIsOn(!isOn)} space={1} size="large">
          Large
        </Checkbox>
      </Sample>
      <Sample title="Icon buttons" inRow>
        <HeaderBackButton onPress={count} />
        <IconButton icon="search" aria-label="Search" onPress={count} />
        <IconButton icon="search" aria-label="Search" withBackground onPress={count} />
        <IconButton icon="search" aria-label="Search" withLiquidGlass onPress={count} />
        <IconButton icon="search" aria-label="Search" disabled onPress={count} />
      </Sample>
      <Sample title="A card, with a surface inside">
        <Pressable variant="card" onPress={count}>
          <Typography>Press the card, or</Typography>
          <IconButton icon="close" aria-label="Close" biggerHitbox onPress={() => setPresses(0)} />
        </Pressable>
      </Sample>
    </Samples>
  );
}
