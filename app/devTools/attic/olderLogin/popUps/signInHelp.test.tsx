/*
 * Opens the help pop-ups through their real routes and compares the exact actions that their
 * buttons dispatch. Time is faked, because both the resend cooldown and the calculated age depend
 * on the current moment.
 */
import { screen } from "@testing-library/react-native";
import { openRoute, openRoutes, pass } from "@/navigation/testing/openRoute";

beforeEach(() => jest.useFakeTimers({ now: new Date("2026-03-15T12:00:00Z") }));

const resend = "Resend code will be available in";

// The cooldown ends 30 seconds after the last attempt, at 12:00:18.3. Once the pop-up is open,
// 17.8 seconds remain, shown as 00:18.
it("allows another code half a minute after the last one", async () => {
  const { actions, press } = await openRoute("LOGIN_NO_VERIFICATION_CODE_RECEIVED_POP_UP", {
    params: { email: "" },
    // Opening takes half a second.
    state: { login: { verificationLastAttemptAt: new Date("2026-03-15T11:59:48.300Z") } },
  });
  expect(screen.getByText(`${resend} 00:18`)).toBeTruthy();
  // The button is still disabled, so this press must leave `actions` empty, as checked below.
  await press("Resend Email");
  await pass(16_500);
  expect(screen.getByText(`${resend} 00:01`)).toBeTruthy();
  expect(actions).toEqual([]);
  await pass(1000);
  expect(screen.queryByText(resend, { exact: false })).toBeNull();
  await press("Resend Email");
  expect(actions).toEqual([{ type: "login/requestEmail", status: "RUN" }]);
});

it("takes the user back to the phone number", async () => {
  const { actions, press } = await openRoute("LOGIN_NO_VERIFICATION_CODE_RECEIVED_POP_UP", {
    params: { fullPhoneNumber: "+45 12345678" },
  });
  await press("Change Phone Number");
  // The order counts here: the number is cleared before the pending code is reset.
  expect(actions).toEqual([
    { type: "LOGIN_EDIT_PHONE_NUMBER", phoneNumber: "" },
    { type: "LOGIN_RESET_VERIFY_CODE_PENDING" },
  ]);
});

it("offers another way to sign in", async () => {
  const { actions, press } = await openRoute("LOGIN_INCORRECT_EMAIL_POP_UP", {
    state: { login: { email: "ada@example.org" } },
  });
  expect(screen.getByText(/^Is ada@example.org your correct email/)).toBeTruthy();
  await press("Try another method");
  expect(actions).toEqual([
    { type: "login/toggleChooseLoginMethod", visible: true },
    { type: "login/chooseLoginMethod", method: null },
  ]);
});

// The fixed day is 15 March 2026. Somebody born in March 2010 counts from 1 April and is therefore
// 15, not 16. December moves on to January of the next year, and February 2009 gives 17, since 1
// March has already passed.
it.each([
  [2010, 3, "15", "2010-04-01"],
  [2010, 12, "15", "2011-01-01"],
  [2009, 2, "17", "2009-03-01"],
])("counts somebody born in %i-%i as %s years old", async (confirmAgeFlowYear, month, age, birthDate) => {
  const { actions, press } = await openRoute("LOGIN_CONFIRM_AGE_POP_UP", {
    params: { confirmAgeFlowYear, month },
  });
  expect(screen.getByText(age)).toBeTruthy();
  await press("Confirm");
  expect(actions).toEqual([
    { type: "login/finishConfirmAgeFlow", status: "RUN", conservativeBirthDate: birthDate },
  ]);
  // Confirming also closes the pop-up, leaving only the route beneath it.
  expect(openRoutes()).toEqual(["CORE"]);
});
