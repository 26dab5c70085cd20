const HIDDEN = "[aria-hidden=true]";

const follow = (element: Element) => element.toggleAttribute("inert", element.matches(HIDDEN));

/**
 * Navigators hide from screen readers what lies below a pop-up, and the tabs that do not show. The keyboard would still
 * walk through all of it before it comes to the pop-up.
 */
export const keepKeyboardOutOfHiddenViews = (): void =>
  new MutationObserver((changes) => {
    for (const { type, target, addedNodes } of changes)
      if (type === "attributes") follow(target as Element);
      else
        for (const node of addedNodes)
          if (node instanceof Element) [node, ...node.querySelectorAll(HIDDEN)].forEach(follow);
  }).observe(document, { subtree: true, childList: true, attributeFilter: ["aria-hidden"] });
