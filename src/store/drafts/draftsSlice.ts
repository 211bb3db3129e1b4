import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { userActions } from '../user/userSlice';

/** By form, what the user has changed in it and not sent yet. */
export type DraftsState = { readonly [form in string]?: object };

const initialState: DraftsState = {};

const draftsSlice = createSlice({
  name: 'drafts',
  initialState,
  reducers: {
    changeDraft: (state, { payload: { form, changes } }: PayloadAction<{ form: string; changes: object }>) => ({
      ...state,
      [form]: { ...state[form], ...changes },
    }),
    dropDraft: (state, { payload: form }: PayloadAction<string>) => ({ ...state, [form]: undefined }),
  },
  extraReducers: (builder) => {
    builder.addCase(userActions.clearUserData, () => initialState);
  },
});

export const draftsReducer = draftsSlice.reducer;
export const { changeDraft, dropDraft } = draftsSlice.actions;
