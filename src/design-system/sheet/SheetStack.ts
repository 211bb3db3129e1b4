import type { ReactNode } from 'react';

/** What a sheet holds, and how it can be closed from outside of that. */
export interface SheetContent {
  readonly element: ReactNode;
  /** What a screen reader says when the sheet opens */
  readonly name?: string;
  /** Keeps everything below the sheet out of reach */
  readonly isModal: boolean;
  /** Takes no press until the answer to a request is there */
  readonly isBusy: boolean;
  readonly closesOnBack: boolean;
  readonly closesOnEscape: boolean;
  /** Stands and moves like most sheets */
  readonly hasUsualFrame?: boolean;
}

export interface PresentedSheet extends SheetContent {
  readonly id: number;
  /** Slides away and takes no touches any more */
  readonly isLeaving: boolean;
  /** An empty frame, out of sight, for the next sheet that has the usual one */
  readonly isSpare: boolean;
  readonly onGone: () => void;
}

const SPARE = {
  isModal: false,
  isBusy: false,
  closesOnBack: false,
  closesOnEscape: false,
  isLeaving: false,
  isSpare: true,
  onGone: () => {},
};

/**
 * The sheets on screen, the top-most last. Each opening is a sheet of its own, also while its forerunner slides away.
 */
export class SheetStack {
  private sheets: readonly PresentedSheet[] = [];
  private readonly listeners = new Set<() => void>();
  private lastId = 0;

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  readonly getSheets = () => this.sheets;

  /**
   * The next sheet with the usual frame takes the place of `element`, which is one without content. Returns what removes
   * it, unless a sheet has taken it.
   */
  prepare(element: ReactNode): () => void {
    const id = ++this.lastId;
    this.set([...this.sheets, { ...SPARE, element, id }]);
    return () => {
      if (this.sheets.some((sheet) => sheet.id === id && sheet.isSpare)) this.remove(id);
    };
  }

  /** `onGone` is called once, when the sheet has left the screen. */
  open(content: SheetContent, onGone: () => void): number {
    const spare = content.hasUsualFrame ? this.sheets.find(({ isSpare }) => isSpare) : undefined;
    const id = spare?.id ?? ++this.lastId;
    const others = this.sheets.filter((sheet) => sheet !== spare);
    this.set([...others, { ...content, id, isLeaving: false, isSpare: false, onGone }]);
    return id;
  }

  update(id: number, content: SheetContent): void {
    this.change(id, content);
  }

  close(id: number): void {
    // The frame reports its way out, whoever began it
    if (this.sheets.some((sheet) => sheet.id === id && !sheet.isLeaving)) this.change(id, { isLeaving: true });
  }

  readonly closeTopMost = () => {
    this.closeIf(this.sheets.findLast(({ isLeaving, isSpare }) => !isLeaving && !isSpare));
  };

  readonly pressBack = () => {
    const top = this.sheets.findLast(takesBack);
    this.closeIf(top, top?.closesOnBack);
  };

  readonly pressEscape = () => {
    const top = this.sheets.findLast(takesEscape);
    this.closeIf(top, top?.closesOnEscape);
  };

  /** For the sheet itself, when it has slid away. */
  remove(id: number): void {
    const gone = this.sheets.find((sheet) => sheet.id === id);
    if (!gone) return;
    this.set(this.sheets.filter((sheet) => sheet !== gone));
    gone.onGone();
  }

  private closeIf(sheet: PresentedSheet | undefined, isWilling = true): void {
    if (sheet && isWilling && !sheet.isBusy) this.close(sheet.id);
  }

  private change(id: number, changes: Partial<PresentedSheet>): void {
    if (!this.sheets.some((sheet) => sheet.id === id)) return;
    this.set(this.sheets.map((sheet) => (sheet.id === id ? { ...sheet, ...changes } : sheet)));
  }

  private set(sheets: readonly PresentedSheet[]): void {
    this.sheets = sheets;
    for (const listener of this.listeners) listener();
  }
}

/** Whether the sheet keeps what lies below it from being used. */
export const isBlocking = ({ isModal, isLeaving }: PresentedSheet) => isModal && !isLeaving;

/** Whether a press on the phone's back button is for the sheet, even if that closes nothing. */
export const takesBack = (sheet: PresentedSheet) => isBlocking(sheet) || (sheet.closesOnBack && !sheet.isLeaving);
export const takesEscape = (sheet: PresentedSheet) => isBlocking(sheet) || (sheet.closesOnEscape && !sheet.isLeaving);
