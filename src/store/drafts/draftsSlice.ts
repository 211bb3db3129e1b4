import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { userActions } from '../user/userSlice';

type Draft = {
  /** The user's changes in the form that the exchange hasn't accepted yet. */
  changes: object;
  /** The form has been submitted. */
  isSent?: boolean;
};

/** Drafts by the names of their forms. */
export type DraftsState = { readonly [form in string]?: Draft };

const initialState: DraftsState = {};

const draftsSlice = createSlice({
  name: 'drafts',
  initialState,
  reducers: {
    changeDraft: (state, { payload: { form, changes } }: PayloadAction<{ form: string; changes: object }>) => ({
      ...state,
      [form]: { ...state[form], changes: { ...state[form]?.changes, ...changes } },
    }),
    sendDraft(state, { payload: form }: PayloadAction<string>) {
      const draft = state[form];
      if (draft) draft.isSent = true;
    },
    /** Drops the draft when the user leaves the form, unless it has been submitted. */
    leaveDraft: (state, { payload: form }: PayloadAction<string>) =>
      state[form]?.isSent ? state : { ...state, [form]: undefined },
    dropDraft: (state, { payload: form }: PayloadAction<string>) => ({ ...state, [form]: undefined }),
  },
  extraReducers: (builder) => {
    builder.addCase(userActions.clearUserData, () => initialState);
  },
});

export const draftsReducer = draftsSlice.reducer;
export const { changeDraft, sendDraft, leaveDraft, dropDraft } = draftsSlice.actions;
