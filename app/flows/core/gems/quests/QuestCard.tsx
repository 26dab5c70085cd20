/*
 * Draws one quest as a card whose label, button, timer and opacity follow from the quest's status.
 * An active quest offers to start its action, a finished one to collect its gems, and a claimed
 * one is faded and has no button. The card does not change the quest itself: collecting goes
 * through claimQuestRewards, which updates the quests query, and the new status then arrives as a
 * new quest prop. Only the dot for unseen quests keeps state of its own.
 */
import { useIsFocused } from "@react-navigation/native";
import { memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { CachedImage } from "@/components/images/CachedImage";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { QuestCtaActionType } from "@/referenceData/enums.generated";
import { localizeNumber } from "@/translation/numbers";
import { msg, skipTr, staticTr, t } from "@/translation/tr";
import { dismissAlertsForQuest } from "../alerts/dismissAlertsForQuest";
import { startGemsClaimAnimation } from "../claim/startGemsClaimAnimation";
import { claimQuestRewards } from "./claimQuestRewards";
import { QuestCardFrame } from "./QuestCardFrame";
import { useQuestSeen } from "./seenQuests";
import { startQuest, type QuestPlace } from "./startQuest";
import { Timer } from "./Timer";
import type { QuestRecord } from "./useQuestsQuery";

/**
 * The satisfies clause makes a status without a label a type error. The texts are translated on
 * render, not here.
 */
const statusLabels = {
  READY_TO_CLAIM: msg("Earned"),
  ACTIVE: msg("Quest"),
  CLAIMED: msg("Claimed"),
} satisfies Record<QuestRecord["status"], string>;

/** The dot of a new quest stays until the user leaves the screen or collects the reward. */
const UnseenDot = ({ id, status }: Pick<QuestRecord, "id" | "status">) => {
  const { seen } = useQuestSeen(id, status);
  const isFocused = useIsFocused();
  // Starts out in step with the record, so a quest that was seen earlier shows no dot when the
  // card is mounted.
  const [isShown, setIsShown] = useState(!seen);
  // The two values are equal when the dot is out of date. An unseen quest gets its dot at once,
  // but if a quest becomes seen on a focused screen, the condition stays false and the dot remains
  // until the focus is lost. React allows setting state during render if it settles: afterwards
  // the values differ, so this does not loop.
  if (isShown === seen && (!seen || !isFocused)) setIsShown(!seen);
  return isShown && status !== "CLAIMED" && <View style={styles.dot} />;
};

const collect = ({ id, gems }: QuestRecord) => {
  // The argument is evaluated first, so claimQuestRewards has already updated the quests query and
  // sent its request when the animation function is entered. That function receives the promise,
  // which tells whether the gems were given.
  void startGemsClaimAnimation({ gems, claimed: claimQuestRewards([id]) });
  // Runs without waiting for the server's answer to the claim.
  dismissAlertsForQuest(id);
};

/**
 * The view is not used for the layout. It is handed to startQuest, so that the start can be
 * attributed to the place where the card was tapped.
 */
type QuestCardProps = { quest: QuestRecord; userJourneyView: QuestPlace };

/**
 * Because memo compares props by reference, a changed quest has to arrive as a new object, or the
 * card keeps its old look. The button to start appears only for an action listed in
 * QuestCtaActionType, so an action unknown to the app leaves a card without a button.
 * Object.hasOwn ignores inherited names such as toString, which the in operator would accept. The
 * button labels for screen readers include the title, since several cards can offer the same
 * action.
 */
export const QuestCard = memo(function QuestCard({ quest, userJourneyView }: QuestCardProps) {
  const { id, status, expiresAt, title, subtitle, gems, imageUrl, backgroundImageUrl, cta } = quest;
  // The background picture comes first, so the strip and the content are drawn over it.
  return (
    <QuestCardFrame style={status === "CLAIMED" && styles.claimed}>
      <CachedImage uri={backgroundImageUrl} style={StyleSheet.absoluteFill} />
      <View style={styles.strip}>
        <PlioText type="microBold" color="white" transform="uppercase">
          {staticTr(t(statusLabels[status]))}
        </PlioText>
        <View style={styles.gems}>
          <PlioText type="microBold" color="white">
            {localizeNumber(String(gems))}
          </PlioText>
          <CoreIcon icon="gem" size={rel(12)} />
        </View>
        <UnseenDot id={id} status={status} />
        <View style={styles.space} />
        {status === "ACTIVE" && expiresAt && <Timer expiresAt={expiresAt} />}
      </View>
      <View style={styles.content}>
        <CachedImage uri={imageUrl} style={styles.picture} />
        <View style={styles.texts}>
          <PlioText type="helperBold" color="white" numberOfLines={2}>
            {skipTr(title)}
          </PlioText>
          {subtitle && (
            <PlioText type="micro" color="white" numberOfLines={2}>
              {skipTr(subtitle)}
            </PlioText>
          )}
        </View>
        {status === "READY_TO_CLAIM" && (
          <CoreButtonBadge
            variant="reward"
            icon="gem"
            label={staticTr(t("Collect"))}
            accessibilityLabel={`${staticTr(t("Collect"))}, ${title}`}
            onPress={() => collect(quest)}
          />
        )}
        {status === "ACTIVE" && Object.hasOwn(QuestCtaActionType, cta.type ?? "") && (
          <CoreButtonBadge
            variant="cta"
            icon={cta.icon ?? undefined}
            label={staticTr(t("Go"))}
            accessibilityLabel={`${staticTr(t("Go"))}, ${title}`}
            onPress={() => startQuest(cta, userJourneyView)}
          />
        )}
      </View>
    </QuestCardFrame>
  );
});

/**
 * Equal to the height of the content row, so the picture fills the row from top to bottom. Half of
 * it is the corner radius, which makes a circle.
 */
const PICTURE_SIZE = rel(56);
const DOT_SIZE = rel(8);

/**
 * The heights have to fit the fixed frame of rel(92), which cuts off what sticks out: 22 for the
 * strip, 4 for the margin and 56 for the content make 82, which leaves 10 below.
 */
const styles = StyleSheet.create({
  claimed: { opacity: 0.5 },
  strip: {
    height: rel(22),
    flexDirection: "row",
    alignItems: "center",
    gap: rel(4),
    paddingHorizontal: rel(8),
    backgroundColor: palette.nightfall,
  },
  gems: {
    height: rel(14),
    flexDirection: "row",
    alignItems: "center",
    gap: rel(2),
    paddingHorizontal: rel(4),
    borderRadius: rel(7),
    backgroundColor: palette.black50,
  },
  dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2, backgroundColor: palette.red },
  space: { flex: 1 },
  content: {
    height: rel(56),
    flexDirection: "row",
    alignItems: "center",
    gap: rel(8),
    marginTop: rel(4),
    paddingHorizontal: rel(8),
  },
  picture: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    borderWidth: rel(2),
    borderColor: palette.white30,
    borderRadius: PICTURE_SIZE / 2,
  },
  texts: { flex: 1 },
});
