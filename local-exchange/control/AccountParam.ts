/** Selects an account by user name, or a main account by its e-mail address. */
export type AccountParam = { account: string };
