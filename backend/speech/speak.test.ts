import { ask, changeProfile, signIn } from "../testing/people";

const SPANISH = 17;
const HINDI = 2;

test("people are spoken to in the language that they read the app in", async () => {
  const ada = await signIn();
  const readIn = async (primary: number, secondary: number | null) => {
    await changeProfile(ada, `primaryLanguageId: ${primary}, secondaryLanguageId: ${secondary}`);
    const { currentUserCurationByKey: curation } = await ask(
      ada,
      "{ currentUserCurationByKey(pKey: NEW_GAMES) { localized { titleTranslated } } }",
    );
    return curation.localized.titleTranslated;
  };
  expect(await readIn(SPANISH, null)).toBe("Juegos nuevos");
  expect(await readIn(HINDI, SPANISH)).toBe("Juegos nuevos");
  expect(await readIn(HINDI, null)).toBe("New Games");
});
