/**
 * Removes secrets from every log record, text log, state dump and plain snapshot: whatever would let somebody else
 * sign in, enter a room or relay calls, and the addresses of a call's peers.
 */
const secretNames =
  /(tokens?|userTokenFromPush|verificationCode|enteredCode|socketUrl|iceServers|credentials?|password|sdp|candidates?)$/i;
const secretHeader = /^authorization$/i;
const addressWithoutToken = /^wss?:(?!.*token=)/;
/** As typed by the user; the codes of server errors are numbers or words. */
const typedCode = /^\d{4,}$/;

export const isSecret = (name: string, value: unknown) => {
  if (typeof value === "boolean") return false;
  // The GraphQL cache stores a field under its name followed by the arguments.
  const [field = ""] = name.split(/[({:]/, 1);
  // A room's address opens nothing without its token.
  if (field === "socketUrl" && typeof value === "string" && addressWithoutToken.test(value)) return false;
  if (secretNames.test(field) || secretHeader.test(field)) return true;
  return field === "code" && typeof value === "string" && typedCode.test(value);
};

/** The packed content of a push may hold private messages, so only its length is logged. */
const packed = new Set(["plio", "plioCompressed"]);

const secretsInText: [RegExp, string][] = [
  [/\beyJ[\w-]+\.[\w-]+\.[\w-]*/g, "[left out]"],
  [/\b(Bearer )[^\s"',]+/gi, "$1[left out]"],
  [/\b(\w*token=)[^&\s"']+/gi, "$1[left out]"],
  // No secret, but the picture that a game shares can have a megabyte.
  [/\b(data:[\w/+.-]+;base64,)[\w+/=]+/g, "$1[left out]"],
];

const redactText = (text: string) =>
  secretsInText.reduce((rest, [secret, mark]) => rest.replace(secret, mark), text);

const redactError = (err: Error) => {
  const copy = new Error(redactText(err.message));
  copy.name = err.name;
  copy.stack = err.stack && redactText(err.stack);
  return copy;
};

const copyWithoutSecrets = (value: unknown, ancestors: unknown[]): unknown => {
  if (typeof value === "string") return redactText(value);
  if (typeof value !== "object" || value === null || ArrayBuffer.isView(value)) return value;
  if (ancestors.includes(value)) return undefined;
  if (value instanceof Error) return redactError(value);

  const inside = [...ancestors, value];
  if (Array.isArray(value)) return value.map((element) => copyWithoutSecrets(element, inside));
  if ("toJSON" in value && typeof value.toJSON === "function")
    return copyWithoutSecrets(value.toJSON(), inside);

  return Object.fromEntries(
    Object.entries(value)
      .filter(([name, field]) => !isSecret(name, field))
      .map(([name, field]) =>
        packed.has(name) && typeof field === "string"
          ? [`${name}Size`, field.length]
          : [name, copyWithoutSecrets(field, inside)],
      ),
  );
};

/** A copy without secrets; the value itself stays as it is. */
export const redact = <T>(value: T): T => copyWithoutSecrets(value, []) as T;
