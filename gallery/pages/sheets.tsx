/*
 * Shows bottom sheets in the situations that are hard for them: stacked on each other, above a
 * keyboard, under a toast, during a request and on a screen that is being left. The page is a
 * small stack navigator of its own, so that a sheet can be open while screens come and go. Each
 * sample keeps the open state of its sheet and passes it down as `isOpen`. The sheet answers
 * through `onDismiss`, upon which the sample sets its state back. The test IDs and the counts in
 * the labels let a test follow what happened.
 */
import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useState } from 'react';
import { Button } from '../../src/design-system/buttons/Button';
import { BottomSheet, type BottomSheetProps } from '../../src/design-system/sheet/BottomSheet';
import { BottomSheetInputBase } from '../../src/design-system/sheet/BottomSheetInputBase';
import { ContentAboveButtons } from '../../src/design-system/sheet/ContentAboveButtons';
import { Tooltip } from '../../src/design-system/sheet/Tooltip';
import { Typography } from '../../src/design-system/text/Typography';
import { useToast } from '../../src/store/toasts/useToast';
import { Sample, Samples } from '../Samples';

type Routes = { Sheets: undefined; Next: undefined };

/**
 * Created once for the module, since a stack made during a render would be a new component type
 * each time and would remount its screens with all their state.
 */
const Stack = createNativeStackNavigator<Routes>();

/** A button that opens a sheet, and how often the sheet reported its end. */
function Opener({ name, children, onDismiss, ...props }: Partial<BottomSheetProps> & { name: string }) {
  // The owner's word on whether the sheet is open. It is passed after the spread props, so a
  // caller can replace the title, the space or the sizing but not this state.
  const [isOpen, setIsOpen] = useState(false);
  // Rises only in `onDismiss`. The close button below leaves it alone, so the label tells whether
  // the sheet also reports an end that its owner asked for.
  const [dismissals, setDismissals] = useState(0);
  return (
    <>
      <Button small testID={`open ${name}`} onPress={() => setIsOpen(true)}>
        {`${name}, dismissed: ${dismissals}`}
      </Button>
      <BottomSheet
        enableDynamicSizing
        title={name}
        space={1}
        {...props}
        isOpen={isOpen}
        onDismiss={() => {
          setDismissals((count) => count + 1);
          // Brings the owner in line with a sheet that closed by itself. Otherwise the state would
          // stay true, and the next press on the opening button would change nothing.
          setIsOpen(false);
          // Runs the caller's own handler last. It was taken out of `props` above, because this
          // handler replaces it on the sheet.
          onDismiss?.();
        }}
      >
        {children}
        <Button testID={`close ${name}`} variant="secondary" onPress={() => setIsOpen(false)}>
          Close by its owner
        </Button>
      </BottomSheet>
    </>
  );
}

/** The order is sent with each press that reaches the button in the sheet. */
function Confirmation() {
  const [isOpen, setIsOpen] = useState(false);
  // Lives outside the sheet, so the button that opens it can show the number after the sheet has
  // closed.
  const [orders, setOrders] = useState(0);
  return (
    <>
      <Button small testID="order" onPress={() => setIsOpen(true)}>
        {`Orders sent: ${orders}`}
      </Button>
      <BottomSheet
        isOpen={isOpen}
        onDismiss={() => setIsOpen(false)}
        title="Buy 10,000 USD of BTC-PERPETUAL"
        description="At 67,412.50, good till cancelled"
        withHeaderCloseButton
        snapPoints={['45%']}
        isContentFullScreen
      >
        <Button
          testID="confirm"
          onPress={() => {
            // Counts from the latest value rather than from the render's, so two presses that
            // arrive before the next render give 2 and not 1. A sheet that lets a second press
            // through while it closes thus shows in the label.
            setOrders((count) => count + 1);
            setIsOpen(false);
          }}
        >
          Confirm
        </Button>
      </BottomSheet>
    </>
  );
}

/** A button with several lines of text, as in languages with long words. */
function HighButton() {
  // The label in the sheet has two line breaks and so three lines. The total above it shows
  // whether the content makes room for buttons of that height.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button small testID="open With a high button" onPress={() => setIsOpen(true)}>
        With a high button
      </Button>
      <BottomSheet isOpen={isOpen} onDismiss={() => setIsOpen(false)} withContainer={false} enableDynamicSizing>
        <ContentAboveButtons buttons={<Button onPress={() => setIsOpen(false)}>{'Confirm\nthe\norder'}</Button>}>
          <Typography variant="h5">Buy BTC-PERPETUAL</Typography>
          <Typography testID="total">Total: 10,000 USD</Typography>
        </ContentAboveButtons>
      </BottomSheet>
    </>
  );
}

function Nickname() {
  // Held here and not in the sheet's content, so the text outlasts a closed sheet. The line under
  // the field repeats the state, which shows what has really arrived from the keyboard.
  const [name, setName] = useState('');
  return (
    <Opener name="With a field" keyboardBehavior="extend" keyboardBlurBehavior="restore">
      <BottomSheetInputBase testID="nickname" label="Nickname" value={name} onChangeText={setName} />
      <Typography testID="typed">{`Typed: ${name}`}</Typography>
    </Opener>
  );
}

/** Simulates a request, which an event of the page answers. */
function Busy() {
  const [isBusy, setIsBusy] = useState(false);
  const [sent, setSent] = useState(0);
  const send = () => {
    // Stays set until the page gets an `answer` event, so whoever tries this decides how long the
    // request takes. It needs a browser's `window`.
    setIsBusy(true);
    const end = () => {
      setIsBusy(false);
      setSent((count) => count + 1);
    };
    // With `once` the listener goes after its first event. Without it, send, answer, send, answer
    // would count 3, as the first listener would hear the second answer too.
    window.addEventListener('answer', end, { once: true });
  };
  return (
    <Opener name="Busy" isBusy={isBusy} withHeaderCloseButton>
      <Button testID="send" onPress={send}>
        {isBusy ? 'Sending' : `Sent: ${sent}`}
      </Button>
    </Opener>
  );
}

function Sheets() {
  // Belongs to the stack in `Page`, as this component is one of its screens. Going to `Next` puts
  // that screen on top and leaves this one mounted, with its open sheets and counts.
  const { navigate } = useNavigation<NativeStackNavigationProp<Routes>>();
  const { showToast } = useToast();
  return (
    <Samples>
      <Sample title="Sheets">
        <Opener name="Plain" withHeaderCloseButton description="As high as what is in it" />
        <Opener name="Stacked">
          <Opener name="Second">
            <Opener name="Third" />
          </Opener>
          <Button onPress={() => navigate('Next')}>Next screen</Button>
          <Button onPress={() => showToast({ variant: 'success', bottomText: 'Above the sheet', persistent: true })}>
            Toast
          </Button>
        </Opener>
        <HighButton />
        <Nickname />
        <Confirmation />
        <Busy />
        <Opener
          name="Long words"
          title="bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq"
          description="0x71C7656EC7ab88b098defB751B7401B5f6d8976F0x71C7656EC7ab88b098defB"
          withHeaderCloseButton
        />
        <Opener name="Off the edge" withBottomInset hideBottomInset disableBackdropPress />
        <Opener name="Without a container" withContainer={false} enableDynamicSizing={false} snapPoints={[240]} />
      </Sample>
      <Sample title="Tooltip">
        <Tooltip
          label="Initial margin"
          title="Initial margin"
          description="What you need to open a position, as a share of its value"
        />
        <Tooltip label="With more below" title="Maintenance margin" description="What you need to keep a position">
          <Typography>Below it the exchange closes positions until the margin is met again.</Typography>
        </Tooltip>
      </Sample>
    </Samples>
  );
}

function Next() {
  // `goBack` is offered on the screen and also within its sheet. The second way removes the screen
  // while the sheet is open, and the toast tells whether `onDismiss` is still called then.
  const { goBack } = useNavigation<NativeStackNavigationProp<Routes>>();
  const { showToast } = useToast();
  return (
    <Samples>
      <Button onPress={goBack}>Back</Button>
      <Opener name="On the next screen" onDismiss={() => showToast({ bottomText: 'Dismissed with its screen' })}>
        <Button onPress={goBack}>Leave the screen</Button>
      </Opener>
    </Samples>
  );
}

export function Page() {
  // `Sheets` comes first and is therefore the screen the stack starts with.
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Sheets" component={Sheets} />
      <Stack.Screen name="Next" component={Next} />
    </Stack.Navigator>
  );
}
