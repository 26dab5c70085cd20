// Must be imported first, because it replaces the phone's services.
import { button, getAlerts, getRoute, getText, pass, press, showSignIn, type } from "./testing/showSignIn";
import { CommonActions } from "@react-navigation/native";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { DeviceEventEmitter } from "react-native";
import { createAlert } from "@/alerts/createAlert";
import { navigationRef } from "@/routes/navigationService";
import { store } from "@/atoms/atomStore";
import { authorizedUserEmailAtom, isSignedInAtom, sendOnDeviceDeactivated } from "../signedInAtoms";
import { CHECK_CODE, GUEST, makeAnswers, refusal, SEND_CODE } from "../testing/answers";

beforeEach(() => jest.useFakeTimers());

const isShown = (text: string) => screen.queryByText(text) !== null;
const isDisabled = (label: string) => Boolean(button(label).props.accessibilityState?.disabled);

const pressHardwareBack = async () => {
  act(() => DeviceEventEmitter.emit("hardwareBackPress"));
  await pass();
};

const ADDRESS = "ada@b.c";
const WRONG_CODE = "Please enter a valid code";

const openEmail = async () => {
  await press("I already have an account");
  await type("30");
  await press("Continue");
};
const openCode = async () => {
  await openEmail();
  await type(ADDRESS);
  await press("Get Code");
};

it("accepts only a real age, and asks a child to confirm it before the app is locked for good", async () => {
  await showSignIn();
  await press("Start Playing!");
  await type("00");
  expect([isShown("Enter a real age"), isDisabled("Continue")]).toEqual([true, true]);
  await type("1a2");
  await press("Continue");
  expect([isShown("Is this right?"), isShown("12")]).toEqual([true, true]);
  for (const goBack of [() => press("Edit"), pressHardwareBack]) {
    await goBack();
    expect([getRoute(), isShown("Is this right?"), getText()]).toEqual(["ENTER_AGE", false, "12"]);
    await press("Continue");
  }

  await press("Confirm");
  expect(getRoute()).toBe("TOO_YOUNG");
  await press("Got it");
  expect(getRoute()).toBe("LOGIN_V2");
  await press("Start Playing!");
  expect(getRoute()).toBe("TOO_YOUNG");
});

it("lets the user cancel when the connection hangs", async () => {
  const { answers } = await showSignIn();
  const signInGuest = answers[GUEST]!;
  answers[GUEST] = () => new Promise(() => {});
  await press("Start Playing!");
  await type("30");
  await press("Continue");
  expect(isShown("Cancel")).toBe(false);
  await pass(5000);
  answers[GUEST] = signInGuest;
  await press("Cancel");
  expect([getRoute(), isShown("Cancel"), store.get(isSignedInAtom)]).toEqual(["LOGIN_V2", false, false]);
  await press("Start Playing!");
  expect(store.get(isSignedInAtom)).toBe(true);
  // The sign-in is over, so it can no longer be cancelled.
  await pass(5000);
  expect(isShown("Cancel")).toBe(false);
});

it("accepts an address, then a code, and removes an error at the first change", async () => {
  const { calls } = await showSignIn();
  await openEmail();
  await press("Get Code");
  expect([isShown("Please enter a valid email"), isDisabled("Get Code")]).toEqual([true, true]);
  await type(ADDRESS);
  expect([isShown("Please enter a valid email"), isDisabled("Get Code")]).toEqual([false, false]);
  await press("Get Code");
  expect([getRoute(), isShown(ADDRESS)]).toEqual(["ENTER_CODE", true]);

  await type("0000");
  expect([isShown(WRONG_CODE), getAlerts().at(-1)]).toEqual([true, "This isn’t a valid code. Try again?"]);
  await type("000");
  expect(isShown(WRONG_CODE)).toBe(false);
  await type("0000");
  // The user replaces the code by pasting another one.
  await type("9999");
  expect(isShown(WRONG_CODE)).toBe(true);
  await type("999");
  expect(isShown(WRONG_CODE)).toBe(false);
  await type("1234");
  expect(calls.flatMap(({ body, method }) => (method === "PUT" ? body.code : []))).toEqual([
    "0000",
    "0000",
    "9999",
    "1234",
  ]);
});

it("does not call a code wrong without an answer of the server, and accepts it at the next try", async () => {
  const { answers, calls } = await showSignIn();
  const checkCode = answers[CHECK_CODE]!;
  await openCode();
  answers[CHECK_CODE] = () => {
    throw new SyntaxError("A page of somebody else");
  };
  await type("1234");
  expect([getRoute(), getAlerts()]).toEqual(["NO_WIFI", ["A code was sent to your email!"]]);
  await press("Try Again");
  expect([getRoute(), getText(), isShown(WRONG_CODE)]).toEqual(["ENTER_CODE", "", false]);
  answers[CHECK_CODE] = checkCode;
  await type("1234");
  expect([calls.at(-1)!.body.code, store.get(isSignedInAtom)]).toEqual(["1234", true]);
});

it("sends another code after half a minute, or goes back to the address", async () => {
  const { calls } = await showSignIn();
  const countCodes = () => calls.filter(({ path, method }) => `${method} ${path}` === SEND_CODE).length;
  await openCode();
  await type("0000");
  await press("Trouble logging in?");
  await press("Resend email");
  expect([getRoute(), countCodes(), getText(), isShown(WRONG_CODE)]).toEqual(["ENTER_CODE", 2, "", false]);

  await press("Trouble logging in?");
  const isCounting = () => screen.queryByText(/^Resend code will be available in 00:2\d$/) !== null;
  expect([isCounting(), isDisabled("Resend email")]).toEqual([true, true]);
  await pass(30_000);
  expect([isCounting(), isDisabled("Resend email")]).toEqual([false, false]);

  await press("Change email address");
  expect([getRoute(), getText()]).toEqual(["ENTER_EMAIL", ADDRESS]);
});

it.each([
  [
    "[VERIFY_BANNED]",
    "BANNED_USER",
    `The Plio account for ${ADDRESS} has been disabled due to a violation. 😞`,
  ],
  ["[VERIFY_ATTEMPTED_TOO_MANY_TIMES]", "TOO_MANY_ATTEMPTS", "Hmm something isn’t right..."],
  ["no connection", "NO_WIFI", "Oops!"],
])("explains %s, and lets the user try again", async (reason, route, text) => {
  const answers = makeAnswers();
  const sendCode = answers[SEND_CODE]!;
  await showSignIn({ answers });
  answers[SEND_CODE] = () => {
    throw refusal(reason);
  };
  await openCode();
  expect([getRoute(), isShown(text)]).toEqual([route, true]);
  await press(route === "BANNED_USER" ? "Got it" : "Try Again");
  expect(getRoute()).toBe("ENTER_EMAIL");
  answers[SEND_CODE] = sendCode;
  await press("Get Code");
  expect(getRoute()).toBe("ENTER_CODE");
});

it("a phone whose account is used elsewhere shows no more alerts, and can log out again after a failure", async () => {
  const clearStore = jest
    .fn<Promise<unknown>, []>()
    .mockRejectedValueOnce(new Error("disk"))
    .mockResolvedValue([]);
  const phone = await showSignIn({ accounts: [{ userId: 7, displayName: "Ada" }], clearStore });
  await press("Ada");
  await act(async () => {
    createAlert({ mode: "SUCCESS", body: "You earned 25 gems!" });
    phone.store.dispatch({ type: "appUser/deactivateDevice" });
    sendOnDeviceDeactivated();
  });
  await pass();
  expect(getAlerts()).toEqual([]);
  await press("Log out");
  expect([getRoute(), getAlerts()]).toEqual(["SIGNED_IN_ELSEWHERE", ["Log out failed. Please try again!"]]);
  await press("Log out");
  expect([getRoute(), isShown("Manage Accounts")]).toEqual(["LOGIN_V2", true]);
});

describe("a phone with stored accounts", () => {
  const accounts = [
    { userId: 1, displayName: "Guest" },
    { userId: 2, displayName: "Ada", email: ADDRESS },
    { userId: 3, displayName: "Bob", email: "bob@b.c" },
  ];

  it("signs users in when they tap on their account", async () => {
    const { calls } = await showSignIn({ accounts });
    await press("Ada");
    expect([getRoute(), calls.at(-1)!.body.email]).toEqual(["ENTER_CODE", ADDRESS]);
    await act(async () => navigationRef.goBack());
    await press("Guest");
    expect(`${calls.at(-1)!.method} ${calls.at(-1)!.path}`).toBe(GUEST);
  });

  it("can remove them, and accepts no fourth one", async () => {
    await showSignIn({ accounts });
    expect(isShown("Log in with another email")).toBe(false);
    await press("Manage Accounts");
    await press("Add another account");
    expect(isShown("You have the max number of accounts")).toBe(true);
    await press("Got it");

    for (const { displayName } of accounts) {
      fireEvent.press(screen.getByRole("button", { name: `Remove from device, ${displayName}` }));
      await pass();
      await press("Remove from device");
      expect(isShown(displayName)).toBe(false);
    }
    await press("Done");
    expect([getRoute(), isShown("Start Playing!")]).toEqual(["LOGIN_V2", true]);
  });
});

it("a guest can add an address that no other account uses", async () => {
  const answers = makeAnswers();
  const request = "POST /client/link-email-to-account";
  const sendCode = answers[request]!;
  answers[request] = () => {
    throw refusal("[LINKING_EMAIL_EMAIL_ALREADY_USED]");
  };
  await showSignIn({ answers, isGuest: true });
  await act(async () => navigationRef.dispatch(CommonActions.navigate("ENTER_EMAIL")));
  await pass();
  await type("bob@b.c");
  await press("Get Code");
  expect([isShown("Enter a different email"), isDisabled("Get Code")]).toEqual([true, true]);

  answers[request] = sendCode;
  await type(ADDRESS);
  expect([isShown("Enter a different email"), isDisabled("Get Code")]).toEqual([false, false]);
  await press("Get Code");
  await type("0000");
  expect([getRoute(), isShown(WRONG_CODE)]).toEqual(["ENTER_CODE", true]);
  await type("000");
  expect(isShown(WRONG_CODE)).toBe(false);

  const submit = "PUT /client/link-email-to-account";
  const checkCode = answers[submit]!;
  delete answers[submit];
  await type("1234");
  await press("Try Again");
  expect([getRoute(), getText(), isShown(WRONG_CODE)]).toEqual(["ENTER_CODE", "", false]);
  answers[submit] = checkCode;
  await type("1234");
  expect(store.get(authorizedUserEmailAtom)).toBe(ADDRESS);
});
