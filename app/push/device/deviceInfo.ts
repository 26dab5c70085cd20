import { call } from "redux-saga/effects";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import {
  UpdateDeviceInfoDocument,
  type UpdateDeviceInfoMutationVariables,
} from "@/graphql/documents.generated";
import { getDeviceFacts, type DeviceFacts } from "@/platform/deviceFacts";
import { getDeviceId } from "@/platform/getDeviceId";
import { platform } from "@/platform/platform";
import type { CompletedAction, Saga } from "@/store/duck";
import { getPreferredDeviceLanguage } from "@/translation/languageChoice";
import { hp, wp } from "@/utils/screenPercentages";

const UPDATE = "device/updateDeviceInfo";

/** The server takes facts as texts, because phones report them in different forms. */
const inText = (fact: string | number | boolean | null) => (fact === null ? null : String(fact));

/** Tells the server what kind of phone this is. */
export const updateDeviceInfo = gqlSagaAction({
  actionRootName: UPDATE,
  gqlQuery: UpdateDeviceInfoDocument,
  *constructApiPayload(): Saga<UpdateDeviceInfoMutationVariables> {
    const facts: DeviceFacts = yield call(getDeviceFacts);
    return {
      apiLevel: inText(facts.apiLevel),
      brand: facts.brand,
      carrier: facts.carrier,
      deviceCountry: facts.country,
      deviceLanguageCode: getPreferredDeviceLanguage(),
      freeDiskStorage: inText(facts.freeDiskStorage),
      manufacturer: facts.manufacturer,
      maxMemory: inText(facts.maxMemory),
      model: facts.model,
      systemName: platform.OS === "ios" ? "IOS" : "ANDROID",
      systemVersion: facts.systemVersion,
      totalDiskCapacity: inText(facts.totalDiskCapacity),
      totalMemory: inText(facts.totalMemory),
      isEmulator: inText(facts.isEmulator),
      isTablet: inText(facts.isTablet),
      deviceId: getDeviceId(),
      screenWidth: Math.trunc(wp(100)) || null,
      screenHeight: Math.trunc(hp(100)) || null,
    };
  },
  normalizeResponse: (): CompletedAction => ({ type: UPDATE, status: "COMPLETED" }),
});
