/** Keeps the user on the tab while the app fetches what the other tabs show. */
export const getTabListeners = (disabled: boolean) => ({
  tabPress: (event: { preventDefault: () => void }) => {
    if (disabled) event.preventDefault();
  },
});
