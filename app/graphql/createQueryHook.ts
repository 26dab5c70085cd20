/**
 * Makes a query accessor: a hook that turns a screen's options into variables and the server's answer into named,
 * ready-to-use values, with two functions for code outside of screens.
 */
import type { OperationVariables, TypedDocumentNode, WatchQueryFetchPolicy } from "@apollo/client";
import { NetworkStatus } from "@apollo/client";
import { useQuery } from "@apollo/client/react";
import { useMemo } from "react";
import { logAnything } from "@/logging/logAnything";
import { usePolling, useRefresh, useRetries } from "./askAgain";
import { mayPass } from "./failures";
import { getClient } from "./liveClient";

const SKIP = "SKIP";

type CallOptions = {
  skip?: boolean;
  fetchPolicy?: WatchQueryFetchPolicy;
  /** The policy after the first answer. */
  nextFetchPolicy?: WatchQueryFetchPolicy;
  /** Milliseconds between an answer and the next request. */
  pollInterval?: number;
  /** A failed query stays failed until the screen itself asks again. */
  noRetry?: boolean;
};

type Definition<Data, Variables, Options, Mapped> = {
  /** Is also called without an answer, and must then return empty values. */
  data: (answer?: Data) => Mapped;
  /** "SKIP" when the options lack what the query needs. */
  variables?: (options: Options) => Variables | typeof SKIP;
  fetchMoreUpdateQuery?: (stored: Data, more: { fetchMoreResult: Data; variables: Variables }) => Data;
};

type Memo = Map<string, { input: unknown; output: unknown }>;
const memos: Memo[] = [];

/** For a sign-out: the mapped values hold the user's data, as the answers do. */
export const forgetMappedData = () => memos.forEach((memo) => memo.clear());

const ignore = () => {};

export const getDataMapperCacheKey = (variables: object | typeof SKIP) => {
  if (variables === SKIP) return SKIP;
  return Object.keys(variables).length === 0 ? "EMPTY" : JSON.stringify(variables);
};

export const createQueryHook = <
  Data,
  Variables extends OperationVariables,
  Mapped extends object,
  Options extends object = object,
>(
  query: TypedDocumentNode<Data, Variables>,
  {
    data: mapData,
    variables: getVariables = () => ({}) as Variables,
    fetchMoreUpdateQuery,
  }: Definition<NoInfer<Data>, NoInfer<Variables>, Options, Mapped>,
) => {
  const document = query as TypedDocumentNode<Data>;
  const definition = query.definitions.find((node) => node.kind === "OperationDefinition");
  const queryName = definition?.name?.value ?? "Unknown";
  const memo: Memo = new Map();
  memos.push(memo);

  const logFailure = (msg: string, err: unknown, info: object) =>
    logAnything("UNKNOWN_EVENT", {
      action: "createQueryHook",
      msg,
      err,
      info: { ...info, query: queryName },
    });

  /** Maps each answer once: every screen that shows it gets the same object, and redraws only when it changes. */
  const cachedDataMapper = (input: Data | undefined, key: string): Mapped => {
    const known = memo.get(key) as { input: Data | undefined; output: Mapped } | undefined;
    if (known && known.input === input) return known.output;
    try {
      const output = mapData(input);
      memo.set(key, { input, output });
      return output;
    } catch (err) {
      logFailure("Error running data mapper", err, { key });
      return known?.output ?? mapData();
    }
  };

  const tryVariables = (options: Options): Variables | typeof SKIP => {
    try {
      return getVariables(options);
    } catch (err) {
      logFailure("Error extracting variables", err, { options });
      return SKIP;
    }
  };

  const useAccessor = (options: CallOptions & Options) => {
    const { fetchPolicy, nextFetchPolicy, pollInterval, noRetry } = options;
    const variables = tryVariables(options);
    const skip = options.skip === true || variables === SKIP;
    const result = useQuery(document, {
      variables: variables === SKIP ? undefined : variables,
      skip,
      fetchPolicy,
      nextFetchPolicy,
      notifyOnNetworkStatusChange: true,
    });
    const { networkStatus, refetch, error } = result;
    // Without variables the client would go on returning the last answer, about whoever the screen showed before.
    const data = variables === SKIP ? undefined : (result.data as Data | undefined);

    const isIdle = !skip && (networkStatus === NetworkStatus.ready || networkStatus === NetworkStatus.error);
    usePolling(refetch, { isIdle, pollInterval });
    const isRetrying = useRetries(refetch, !skip && !pollInterval && !noRetry && mayPass(error));

    const key = getDataMapperCacheKey(variables);
    const mapped = useMemo(() => cachedDataMapper(data, key), [data, key]);

    const fetchMore = (more: Partial<Variables>): Promise<unknown> =>
      result.fetchMore({ variables: more, updateQuery: fetchMoreUpdateQuery as never });
    return {
      ...result,
      ...mapped,
      ...useRefresh(refetch),
      fetchMore,
      // During a retry, the screen keeps showing its data and no spinner.
      loading: result.loading && !(isRetrying && data !== undefined),
      /** Whether there has been an answer. Until then an empty list does not mean that there is nothing. */
      isKnown: data !== undefined,
    };
  };

  const asked = new Set<string>();
  const askedAgain = new Set<string>();
  /** A call while an earlier one is under way makes it ask once more: that answer may be older than this call. */
  const ask = async (variables: Variables, key: string) => {
    if (asked.has(key)) return void askedAgain.add(key);
    asked.add(key);
    do {
      askedAgain.delete(key);
      await getClient()
        .query({
          query: document,
          variables,
          fetchPolicy: "network-only",
          context: { queryDeduplication: false },
        })
        .catch(ignore);
    } while (askedAgain.has(key));
    asked.delete(key);
  };

  return Object.assign(useAccessor, {
    /** Asks the server again, and so updates every screen that shows this query. */
    refetch: (options: Options) => {
      const variables = getVariables(options);
      if (variables !== SKIP) void ask(variables, getDataMapperCacheKey(variables));
    },
    /** Call it after a change of the cache: a `refetch` under way may bring an older answer, so it asks once more. */
    refetchIfAsked: (options: Options) => {
      const key = getDataMapperCacheKey(getVariables(options));
      if (asked.has(key)) askedAgain.add(key);
    },
    /** What the cache holds now. */
    read: (options: Options): Mapped => {
      const variables = getVariables(options);
      // With optimistic changes, as the screens show it.
      const stored =
        variables !== SKIP && getClient().readQuery({ query: document, variables, optimistic: true });
      return cachedDataMapper((stored as Data) || undefined, getDataMapperCacheKey(variables));
    },
  });
};
