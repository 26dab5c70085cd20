import { ask, changeProfile, signIn } from "../testing/people";

const SPANISH = 17;
const HINDI = 2;

test("texts come in the language in which a person reads the app", async () => {
  const ada = await signIn();
  const readIn = async (primary: number, secondary: number | null) => {
    await changeProfile(ada, `primaryLanguageId: ${primary}, secondaryLanguageId: ${secondary}`);
    const { currentUserCurationByKey: curation } = await ask(
      ada,
      "{ currentUserCurationByKey(pKey: NEW_GAMES) { localized { titleTranslated } } }",
    );
    return curation.localized.titleTranslated;
  };
  const readGame = async () => {
    const { gameById } = await ask(ada, "{ gameById(id: 7) { description latestVersion { gameUrl } } }");
    return [gameById.description, gameById.latestVersion.gameUrl];
  };
  expect(await readIn(SPANISH, null)).toBe("Juegos nuevos");
  expect(await readGame()).toEqual([
    expect.stringMatching(/^Apila capas/),
    expect.stringMatching(/\?language=es$/),
  ]);
  expect(await readIn(HINDI, SPANISH)).toBe("Juegos nuevos");
  expect(await readIn(HINDI, null)).toBe("New Games");
});
