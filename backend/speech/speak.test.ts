import { signInPhone, startTestBackend } from "../testing/client";

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeEach(async () => void (backend = await startTestBackend()));
afterEach(() => backend.close());

const SPANISH = 17;
const HINDI = 2;

test("people are spoken to in the language that they read the app in", async () => {
  const { token, userId } = await signInPhone(backend);
  const readIn = async (primary: number, secondary: number | null) => {
    const patch = `primaryLanguageId: ${primary}, secondaryLanguageId: ${secondary}`;
    const { error } = await backend.graphql(
      token,
      `mutation { updateUserProfileEditableByUserId(input: {userId: ${userId}, patch: {${patch}}}) {
        clientMutationId } }`,
    );
    expect(error).toBeUndefined();
    const { data } = await backend.graphql(
      token,
      "{ currentUserCurationByKey(pKey: NEW_GAMES) { localized { titleTranslated } } }",
    );
    return data.currentUserCurationByKey.localized.titleTranslated;
  };
  expect(await readIn(SPANISH, null)).toBe("Juegos nuevos");
  expect(await readIn(HINDI, SPANISH)).toBe("Juegos nuevos");
  expect(await readIn(HINDI, null)).toBe("New Games");
});
