import { becomeFriends, chooseGame, comesTrue, enterBoth, type PhoneRoad } from "../phoneSteps";

export const gamePage: PhoneRoad = {
  name: "a game's page opens neither links nor other apps, and is taken away where it goes to another host",
  walk: async (phones) => {
    await enterBoth(phones);
    await becomeFriends(phones);
    await chooseGame(phones);
    for (const { page, platform, readOpened } of Object.values(phones)) {
      const own = page.readWebView()!.url;
      for (const url of [
        "plio://x/friend/0123456789abcdef",
        "tel:+19005550199",
        "http://elsewhere.localhost/",
        own,
      ])
        page.lead(url);
      if (!(await comesTrue(() => page.readFollowed().length > 0)))
        throw new Error("The game's own page is refused");
      const gone = [...page.readFollowed().filter((url) => url !== own), ...readOpened()];
      if (gone.length) throw new Error(`On ${platform} the page comes to ${gone.join(", ")}`);
      // Android does not ask the app about a posted form.
      page.tell("topLoadingStart", { url: "http://elsewhere.localhost/", loading: true });
      if (!(await comesTrue(() => !page.readWebView())))
        throw new Error(`${platform} shows another host's page`);
    }
  },
};
