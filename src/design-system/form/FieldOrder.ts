import { type ComponentRef, createContext } from 'react';
import { Keyboard, type TextInput } from 'react-native';

type Field = ComponentRef<typeof TextInput>;

const isAfter = (field: Field, other: Field) =>
  (other.compareDocumentPosition(field) & Node.DOCUMENT_POSITION_FOLLOWING) !== 0;

/** Where Enter leads from each field of a form. */
export class FieldOrder {
  private readonly fields = new Set<Field>();
  /** Missing while the button is disabled, and in forms without a `SubmitButton`. */
  submit?: () => void;

  add(field: Field): () => void {
    this.fields.add(field);
    return () => this.fields.delete(field);
  }

  handleEnter(field: Field): void {
    // Sorted anew each time, since fields come and go
    const [next] = [...this.fields].filter((other) => isAfter(other, field)).sort((a, b) => (isAfter(a, b) ? 1 : -1));
    if (next) {
      next.focus();
      return;
    }
    if (Keyboard.isVisible()) Keyboard.dismiss();
    this.submit?.();
  }
}

export const FormContext = createContext<FieldOrder | null>(null);
