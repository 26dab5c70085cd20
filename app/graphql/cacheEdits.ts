/** Changes of cached data: for optimistic updates, pushes, and answers that also affect other queries. */
import type { OperationVariables, TypedDocumentNode } from "@apollo/client";
import { produce, type Draft } from "immer";
import { getClient } from "./liveClient";

/** Changes the copy that it gets, and returns nothing. */
type Edit<Data> = (copy: Draft<Data>) => void;

const edited = <Data>(data: Data, edit: Edit<Data>): Data =>
  produce(data, (copy) => {
    edit(copy);
  });

/** Does nothing when the cache cannot give the whole answer, or the edit changes none of it. */
export const updateQuery = <Data, Variables extends OperationVariables>({
  query,
  variables,
  produceNewData,
}: {
  query: TypedDocumentNode<Data, Variables>;
  variables?: Variables;
  produceNewData: Edit<Data>;
}) => {
  const client = getClient();
  const answer = { query: query as TypedDocumentNode<Data>, variables };
  const data = client.readQuery(answer) as Data | null;
  if (!data) return;
  const changed = edited(data, produceNewData);
  if (changed !== data) client.writeQuery({ ...answer, data: changed });
};

/** Does nothing when the record is not cached, or lacks a field of the fragment. */
export const updateFragment = <Data>({
  id,
  fragment,
  produceNewData,
}: {
  /** From `cache.identify`. */
  id: string | undefined;
  fragment: TypedDocumentNode<Data, unknown>;
  produceNewData: Edit<Data>;
}) => {
  const [definition] = fragment.definitions;
  if (!id || definition?.kind !== "FragmentDefinition") return;
  const client = getClient();
  const record = { id, fragment, fragmentName: definition.name.value };
  const data = client.readFragment(record);
  if (data) client.writeFragment({ ...record, data: edited(data, produceNewData) });
};
