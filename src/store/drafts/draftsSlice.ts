import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { userActions } from '../user/userSlice';

type Draft = {
  /** What the user has changed in the form, as far as the exchange hasn't accepted it. */
  changes: object;
  /** The user has asked to save it. */
  isSent?: boolean;
};

/** By form. */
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
    /** The user has left the form. */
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
