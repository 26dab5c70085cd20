/*
 * Sends every operation of the app to a test backend, one after the other, with made-up variables.
 * Each answer must be data or a refusal with a clear code; whatever else comes back is collected
 * by operation name and compared at the end, so that one run shows all failures. Operations that
 * end the session run last, and each is followed by a new sign-in whose token serves the next one.
 */
import { Kind, print, type OperationDefinitionNode, type TypeNode } from "graphql";
import { fragments, fragmentsOf, operations } from "../../scripts/graphql";
import { signInPhone, startTestBackend } from "../testing/client";

/** The operation with the fragments that it needs, as phones send it. */
const toText = (operation: OperationDefinitionNode) =>
  [operation, ...[...fragmentsOf(operation)].map((name) => fragments.get(name)!)].map(print).join("\n");

/**
 * By the name of the GraphQL type. A type that is missing here gives undefined.
 */
const values: Record<string, unknown> = {
  Boolean: true,
  CurationKey: "NEW_GAMES",
  Datetime: "2030-01-01T00:00:00.000Z",
  DeviceSystemName: "ANDROID",
  DeviceUserInfoMicPermission: "AUTHORIZED",
  DeviceUserInfoPushDevicePermission: "AUTHORIZED",
  DeviceUserInfoPushProvider: "FCM",
  Int: 1,
  InterestCategory: "GAMES",
  JSON: {},
  RoomConnectionUserEventName: "ALL_PEERS_ENDED",
  RoomUserEventName: "TRESSEL_CONNECTED",
  String: "Ada",
  UserPrivateEditablePatch: { attemptedSendFriendLink: true },
  UserRatingExperience: "GOOD",
  UserRatingSource: "ROOM",
  UserUserFeedbackExperience: "GOOD",
};

/**
 * Unwraps the type down to its name: `[Int!]!` becomes `[1]`.
 */
const makeValue = (type: TypeNode): unknown => {
  if (type.kind === Kind.NON_NULL_TYPE) return makeValue(type.type);
  return type.kind === Kind.LIST_TYPE ? [makeValue(type.type)] : values[type.name.value];
};

it("answers every operation of the app with data or a clear refusal", async () => {
  const backend = await startTestBackend();
  const { userId, deviceId, token: firstToken, deviceToken } = await signInPhone(backend);
  let token = firstToken;

  // The last two end the session.
  const isEnd = ({ name }: OperationDefinitionNode) => /SignOut|DeleteAccount/.test(name!.value);
  const all = [...operations.values()];
  const ordered = [...all.filter((node) => !isEnd(node)), ...all.filter(isEnd)];

  const wrong: Record<string, unknown> = {};
  let answered = 0;
  for (const operation of ordered) {
    const name = operation.name!.value;
    const variables = {
      ...Object.fromEntries(
        operation.variableDefinitions!.map(({ variable, type }) => [variable.name.value, makeValue(type)]),
      ),
      deviceId,
      userId,
    };
    const { status, data, error } = await backend.graphql(token, toText(operation), variables, name);
    // A refusal with a code is neither counted nor wrong. An answer with neither data nor error is
    // wrong, since `error?.startsWith` is then undefined.
    if (data && !error) answered++;
    else if (status !== 200 || !error?.startsWith("[halvo][") || /UNKNOWN_ERR|INVALID_REQUEST/.test(error))
      wrong[name] = { status, error };
    if (isEnd(operation)) {
      const again = { token: deviceToken, body: { deviceId, useNewOnboarding: true } };
      token = (await backend.rest("/public-client/verify-guest-user", again)).body.token;
    }
  }
  await backend.close();
  expect(wrong).toEqual({});
  // Refusals pass the check above, so without this one a backend that refused everything would
  // pass too.
  expect(answered).toBeGreaterThan(70);
}, 30_000);
