const HIDDEN = "[aria-hidden=true]";

const follow = (element: Element) => element.toggleAttribute("inert", element.matches(HIDDEN));

/**
 * Makes views that are hidden from screen readers, such as those below a pop-up, unreachable by the Tab key too.
 * Otherwise the key would go through all of them before it reaches the pop-up.
 */
export const keepKeyboardOutOfHiddenViews = (): void =>
  new MutationObserver((changes) => {
    for (const { type, target, addedNodes } of changes)
      if (type === "attributes") follow(target as Element);
      else
        for (const node of addedNodes)
          if (node instanceof Element) [node, ...node.querySelectorAll(HIDDEN)].forEach(follow);
  }).observe(document, { subtree: true, childList: true, attributeFilter: ["aria-hidden"] });
