/** Blocks changes of the tab while the app fetches the data of the other tabs. */
export const getTabListeners = (disabled: boolean) => ({
  tabPress: (event: { preventDefault: () => void }) => {
    if (disabled) event.preventDefault();
  },
});
