import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { FetchLanguagesDocument } from "@/graphql/documents.generated";
import type { CompletedAction } from "@/store/duck";
import type { TopLanguage } from "@/store/slices";
import { OrderedMap } from "@/utils/OrderedMap";

const actionRootName = "FETCH_LANGUAGES";

type Completed = CompletedAction & { data: OrderedMap<number, TopLanguage> };

/** The languages that are listed first. The server chooses them. */
export const fetchLanguages = gqlSagaAction({
  actionRootName,
  gqlQuery: FetchLanguagesDocument,
  constructApiPayload: () => ({}),
  normalizeResponse: ({ data }): Completed => ({
    type: actionRootName,
    status: "COMPLETED",
    data: OrderedMap(
      (data.currentUserOrderedLanguageList?.nodes ?? []).map((language) => [Number(language.id), language]),
    ),
  }),
  reducer: {
    COMPLETED: ({ entities }, { data }) => {
      entities.languages = data;
    },
  },
});
