/*
 * Lists the accounts held by the local user machine and lays a card over the list when a removal
 * needs confirming or the limit is reached. The screen's own state covers just the two cards; the
 * list comes from the service, and a removal goes back to it as an event. A tile's close button
 * merely selects the user, and the removal is sent by a second press, on the card.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { BaseScreen } from "@/componentsCore/BaseScreen";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { contentHeight } from "@/components/tokens/headerSizes";
import { skipTr, staticTr, t } from "@/translation/tr";
import type { LocalUser } from "../../localUsers/localUserMachine";
import { sendOnDeleteLocalUser, useLocalUserService } from "../../localUsers/localUserService";
import { loginFlow } from "../../loginFlow/loginFlow";
import { navigateBack } from "../../machineNavigation";
import { useCardOverScreen } from "../useCardOverScreen";
import { ActionCard } from "../welcome/ActionCard";
import { UserTile } from "./UserTile";

/**
 * Shows the email so that the user can check which account is meant; without one the subheading is
 * empty. Cancel has no handler of its own, so it sends no removal.
 */
const RemovalCard = ({ user, onClose }: { user: LocalUser; onClose: () => void }) => (
  <CorePopUp
    heading={staticTr(t("Remove account from device?"))}
    subheading={skipTr(user.email ?? "")}
    onClose={onClose}
    buttons={[
      {
        type: "primary",
        variant: "danger",
        label: staticTr(t("Remove from device")),
        // Goes by userId, which also keys the tiles, since an email can be missing.
        onPress: () => sendOnDeleteLocalUser(user.userId),
      },
      { type: "primary", variant: "default", label: staticTr(t("Cancel")) },
    ]}
  />
);

/**
 * Only informs. Room for a new account is made with the close buttons of the tiles on the screen
 * beneath.
 */
const LimitCard = ({ onClose }: { onClose: () => void }) => (
  <CorePopUp
    heading={staticTr(t("You have the max number of accounts"))}
    subheading={staticTr(t("To add a new account, delete one of your existing ones."))}
    onClose={onClose}
    buttons={[{ type: "primary", variant: "cta", label: staticTr(t("Got it")) }]}
  />
);

/** Lets the user remove accounts from this phone. The accounts themselves are not deleted. */
export const ManageAccountsScreen = () => {
  // canAddUsers decides at render what the add button does: start the email step, or open the
  // limit card.
  const { canAddUsers, machine } = useLocalUserService();
  // Null means no removal card. The whole user is kept because the card needs both the email and
  // the id.
  const [leaving, setLeaving] = useState<LocalUser | null>(null);
  const [isLimitShown, setIsLimitShown] = useState(false);
  // True for either card. Should both states be set, the removal card is the one drawn.
  const isCovered = leaving !== null || isLimitShown;
  // Resets both states, so either card can use it without knowing which one is open.
  const closeCard = () => {
    setLeaving(null);
    setIsLimitShown(false);
  };
  // Called on every render, as hooks must be; the flag tells it whether a card is open.
  useCardOverScreen(isCovered, closeCard);

  // The card lies beside the hidden view, not inside it: aria-hidden applies to a whole subtree
  // and would hide the card from screen readers too.
  return (
    <View style={styles.screen}>
      <View aria-hidden={isCovered} style={styles.screen}>
        <BaseScreen>
          <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
            <PlioText type="extraLargeBold" color="white" align="center" customStyle={styles.title}>
              {staticTr(t("Manage accounts on this device"))}
            </PlioText>
            <ActionCard>
              {machine.context.localUsers.map((user) => (
                <UserTile key={user.userId} user={user} onPressClose={() => setLeaving(user)} />
              ))}
              <CoreButtonPrimary
                variant="list"
                icon="add"
                label={staticTr(t("Add another account"))}
                onPress={canAddUsers ? loginFlow.sendOnStartEnterEmail : () => setIsLimitShown(true)}
              />
            </ActionCard>
          </ScrollView>
          <View style={styles.done}>
            <CoreButtonPrimary variant="cta" label={staticTr(t("Done"))} onPress={navigateBack} />
          </View>
        </BaseScreen>
      </View>
      {isCovered && (
        <View style={StyleSheet.absoluteFill}>
          {leaving ? <RemovalCard user={leaving} onClose={closeCard} /> : <LimitCard onClose={closeCard} />}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, gap: rel(24), paddingTop: contentHeight, paddingBottom: rel(24) },
  title: { paddingHorizontal: rel(24) },
  done: { paddingHorizontal: rel(24) },
});
