/*
 * Shows the components that tell a state: countdowns, alerts, badges, banners, progress bars,
 * loaders and skeletons. Most samples are fixed, and two of them are built from lists, so that a
 * new alert colour or skeleton entry appears without a change to the markup. Only the countdowns
 * have state: the buttons move a shared end time, both counters follow it, and the first one
 * reports when it has run out.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '../../src/design-system/buttons/Button';
import { HStack } from '../../src/design-system/layout/HStack';
import { Alert, darkAlertColors } from '../../src/design-system/status/Alert';
import { Badge } from '../../src/design-system/status/Badge';
import { Banner } from '../../src/design-system/status/Banner';
import { Progress } from '../../src/design-system/status/Progress';
import { Skeleton } from '../../src/design-system/status/Skeleton';
import {
  SKELETON_ACCOUNT_SUMMARY_HEADER_LAYOUT,
  SKELETON_DEFAULT_LIST_LAYOUT,
  SKELETON_OPTIONS_ALL_ROW,
  SKELETON_OPTIONS_CALL_ROW,
  SKELETON_OPTIONS_PUT_ROW,
  SKELETON_PORTFOLIO_VALUE_LAYOUT,
  type SkeletonLayout,
} from '../../src/design-system/status/skeletonLayouts';
import { TimeCounter } from '../../src/design-system/status/TimeCounter';
import { ZolvantLoader } from '../../src/design-system/status/ZolvantLoader';
import { Typography } from '../../src/design-system/text/Typography';
import { theme } from '../../src/design-system/theme/theme';
import { Sample, Samples } from '../Samples';

/**
 * The variants are read from the colours, so each variant with colours gets an alert. The cast is
 * needed because `Object.keys` returns plain strings.
 */
const alerts = Object.keys(darkAlertColors) as (keyof typeof darkAlertColors)[];

/**
 * Pairs a name with the list of layouts that `Skeleton` takes. Layouts that stand for one piece
 * are wrapped in an array, while the rows and the default list are passed as they are. The names
 * serve as React keys and have to differ.
 */
const skeletons: [string, SkeletonLayout][] = [
  ['portfolio value', [SKELETON_PORTFOLIO_VALUE_LAYOUT]],
  ['account summary', [SKELETON_ACCOUNT_SUMMARY_HEADER_LAYOUT]],
  ['options', SKELETON_OPTIONS_ALL_ROW],
  ['calls', SKELETON_OPTIONS_CALL_ROW],
  ['puts', SKELETON_OPTIONS_PUT_ROW],
  ['list', SKELETON_DEFAULT_LIST_LAYOUT],
];

/**
 * In milliseconds, as `Date.now()` counts, so 61 of them are 3,660,000.
 */
const MINUTE = 60_000;

export function Page() {
  // The function form reads the clock at the first render only, so later renders don't move the
  // end. With 61 minutes the counter starts above an hour and falls below it after one minute. The
  // buttons for 30 seconds and 100 hours add 500 ms, so that the full time is still left when the
  // counter first draws. "Over" sets the present moment, which leaves nothing to count.
  const [expiry, setExpiry] = useState(() => Date.now() + 61 * MINUTE);
  // Shows how often the first counter called `onExpired`. A countdown that reports its end twice
  // would add 2 here, as the update starts from the latest count. The second counter has the same
  // end time but no handler, so it adds nothing.
  const [expirations, setExpirations] = useState(0);

  // Progress is a share from 0 to 1, so the 35 % of the title is passed as 0.35.
  return (
    <Samples>
      <Sample title="Countdowns: an hour, the last minute, without hours, over">
        <TimeCounter
          testID="countdown"
          expirationTimestamp={expiry}
          onExpired={() => setExpirations((count) => count + 1)}
        />
        <Typography testID="expirations">{expirations}</Typography>
        <HStack space={1}>
          <Button small onPress={() => setExpiry(Date.now() + 30_500)}>
            30 seconds
          </Button>
          <Button small onPress={() => setExpiry(Date.now() + 100 * 60 * MINUTE + 500)}>
            100 hours
          </Button>
          <Button small onPress={() => setExpiry(Date.now())}>
            Over
          </Button>
        </HStack>
        <TimeCounter expirationTimestamp={expiry} variant="body3Bold" hideHours style={{ textAlign: 'right' }} />
      </Sample>
      <Sample title="Alerts">
        {alerts.map((variant) => (
          <Alert
            key={variant}
            variant={variant}
            iconName="warning"
            title={`A title in "${variant}"`}
            description="What happened, what it means for the account, and what can be done about it."
          />
        ))}
        <Alert
          iconName="alertCircle"
          title="A title that is too long for one line, so that the icon stays beside its first"
        />
        <Alert description="Without an icon and a title" />
        <Alert iconName="alertCircle" TitleComponent={<Typography>A title of its own</Typography>} />
      </Sample>
      <Sample title="Badges" inRow>
        <Badge label="Open" />
        <Badge label="Sell" labelProps={{ color: theme.color.error[200] }} />
        <Badge label="Transparent" variant="transparent" />
      </Sample>
      <Sample title="Banners: with a picture, without">
        <Banner backgroundSource={require('../../src/assets/login-background.png')}>
          <Typography variant="h6" style={{ flexShrink: 1 }}>
            Verify your account
          </Typography>
          <Button small>Start</Button>
        </Banner>
        <Banner>
          <Typography variant="h6">Verify your account</Typography>
          <Button small>Start</Button>
        </Banner>
      </Sample>
      <Sample title="Progress: 0, 35, 100 %">
        {[0, 0.35, 1].map((progress) => (
          <Progress
            key={progress}
            progress={progress}
            color={theme.color.success[200]}
            style={{ backgroundColor: theme.color.darkGray[60], borderRadius: 32, height: 8 }}
          />
        ))}
      </Sample>
      <Sample title="Loaders" inRow>
        <ZolvantLoader />
        <ZolvantLoader speed={3} />
        <ZolvantLoader style={{ width: 24, height: 24 }} />
      </Sample>
      <Sample title="Skeletons">
        {skeletons.map(([name, layout]) => (
          <View key={name}>
            <Skeleton layout={layout} />
          </View>
        ))}
      </Sample>
    </Samples>
  );
}
