/** Reasons to report a user, with the server's ids. The titles are translated in the catalogs. */
export const reportReasons = [
  { id: 1, type: "INSULT", title: "Used insulting language" },
  { id: 2, type: "OFFENSIVE_NAME", title: "Offensive name" },
  { id: 3, type: "ASKING_FOR_ACCOUNT_INFO", title: "Requested account information" },
  { id: 4, type: "NOT_TALKING", title: "Did not talk" },
  { id: 5, type: "OTHER", title: "Other" },
];
