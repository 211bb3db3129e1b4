interface InputAccessoryViewProps {
  /** The `inputAccessoryViewID` of the field */
  id: string;
  infoText?: string;
  actionText?: string;
  actionOnPress?: () => void;
}

/** Renders nothing: the app has no bar above the keyboard, as its keyboards can be closed without one. */
export function InputAccessoryView(_props: InputAccessoryViewProps) {
  return null;
}
