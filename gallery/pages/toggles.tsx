/*
 * Shows the pill toggle in its sizes and looks: equal shares, coloured thumbs, fitted and fixed
 * widths, icons, disabled and empty. The samples share two values, a side and a range, so a press
 * on one toggle also moves the thumbs of the others with that value.
 */
import { useState } from 'react';
import { theme } from '../../src/design-system/theme/theme';
import { PillToggle } from '../../src/design-system/toggle/PillToggle';
import { Sample, Samples } from '../Samples';

const { darkGray, success, error } = theme.color;
const track = { backgroundColor: darkGray[60] };

/**
 * The order matters for `thumbColors`, which has the success colour first for "buy" and the error
 * colour second for "sell".
 */
const sides = [
  { key: 'buy', label: 'Buy' },
  { key: 'sell', label: 'Sell' },
];
/**
 * Each label is its own key, so `range` holds the text that is shown.
 */
const ranges = ['1h', '8h', '1d', '1w', 'All time'].map((label) => ({ key: label, label }));

export function Page() {
  // The toggles with other labels, such as "BTC" and "ETH", still use the keys `buy` and `sell` to
  // follow this value.
  const [side, setSide] = useState('buy');
  // The fitted toggle offers the ranges from the third on: "1d", "1w" and "All time". At the start
  // its value "8h" is none of them, which shows the toggle without a matching option.
  const [range, setRange] = useState('8h');
  return (
    <Samples>
      <Sample title="Equal shares">
        <PillToggle options={sides} value={side} onChange={setSide} containerStyle={track} />
        <PillToggle options={ranges} value={range} onChange={setRange} containerStyle={track} />
      </Sample>
      <Sample title="The thumb changes its colour">
        <PillToggle
          options={sides}
          value={side}
          onChange={setSide}
          height={40}
          labelVariant="body1SemiBold"
          thumbColors={[success[100], error[100]]}
          containerStyle={track}
        />
      </Sample>
      <Sample title="As wide as the widest, icons, a fixed width" inRow>
        <PillToggle
          options={ranges.slice(2)}
          value={range}
          onChange={setRange}
          fitToContent
          itemStyle={{ paddingHorizontal: 12 }}
          containerStyle={track}
        />
        <PillToggle
          options={[
            { key: 'buy', label: 'BTC', icon: 'btc' },
            { key: 'sell', label: 'ETH', icon: 'eth' },
          ]}
          value={side}
          onChange={setSide}
          minItemWidth={70}
          containerStyle={track}
        />
        <PillToggle
          options={[
            { key: 'buy', label: '$' },
            { key: 'sell', label: '\uEA07', font: 'Icon-Font' },
          ]}
          value={side}
          onChange={setSide}
          minItemWidth={40}
          containerStyle={track}
        />
      </Sample>
      <Sample title="Disabled, and without options">
        <PillToggle options={sides} value={side} onChange={setSide} disabled containerStyle={track} />
        <PillToggle options={[]} onChange={() => {}} containerStyle={track} />
      </Sample>
    </Samples>
  );
}
