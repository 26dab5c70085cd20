/*
 * Supplies gallery entries for the basic building blocks: texts, buttons, badges, rows, tabs and
 * list options. Small layout helpers arrange the samples, and the samples get fixed props, so
 * pressing one changes nothing here. Where a component exports its table of variants, the entry
 * loops over that table, and a new variant shows up without an edit. The other entries list their
 * cases by hand and have to be extended by hand.
 */
import { View, type ViewStyle } from "react-native";
import type { ReactNode } from "react";
import { PlioText, type PlioTextType } from "@/components/PlioText";
import { textTypes } from "@/components/text/textTypes";
import { PlioActivityIndicator } from "@/components/firstGeneration/buttons/PlioActivityIndicator";
import { PlioButton } from "@/components/firstGeneration/buttons/PlioButton";
import { ItemComponent } from "@/componentsCore/header/CoreSearchableOptionListScreen";
import { CoreNotificationDot } from "@/componentsCore/badges/CoreNotificationDot";
import { CoreTabBarBadge } from "@/componentsCore/badges/CoreTabBarBadge";
import { CloseButtonTransparent } from "@/componentsCore/buttons/CloseButtonTransparent";
import { CoreButtonBadge, variants as badgeVariants } from "@/componentsCore/buttons/CoreButtonBadge";
import { CoreButtonHelper } from "@/componentsCore/buttons/CoreButtonHelper";
import { CoreButtonIcon, variants as iconVariants } from "@/componentsCore/buttons/CoreButtonIcon";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { UserButton } from "@/componentsCore/buttons/UserButton";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { CoreButtonRow } from "@/componentsCore/rows/CoreButtonRow";
import { CoreUserListRow } from "@/componentsCore/rows/CoreUserListRow";
import { CoreUserListSectionHeader } from "@/componentsCore/rows/CoreUserListSectionHeader";
import { FilterTab } from "@/componentsCore/rows/FilterTab";
import type { GalleryEntry } from "../galleryEntry";

/**
 * Object.keys is typed as string[], which would not fit the variant props. The cast gives the
 * literal names back and is right only while the record holds no keys beyond its type. Names come
 * in the order in which the table declares them, which sets the order on screen.
 */
const keysOf = <Name extends string>(record: Record<Name, unknown>) => Object.keys(record) as Name[];

/**
 * Kept as a plain object next to the Line component because the badge entry spreads it and changes
 * the gap.
 */
const line: ViewStyle = { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12 };
const Line = ({ children }: { children: ReactNode }) => <View style={line}>{children}</View>;
/**
 * Children stretch to the full width in a column, which suits inputs and wide buttons; Line keeps
 * each child at its own width.
 */
const Stack = ({ children }: { children: ReactNode }) => <View style={{ gap: 12 }}>{children}</View>;
/** Lists fill the width of the screen. */
const Wide = ({ children }: { children: ReactNode }) => (
  <View style={{ marginHorizontal: -16 }}>{children}</View>
);

/**
 * Far longer than one line on a phone, so the entries that use it show how a text, a button and a
 * row cut or wrap their label.
 */
const longLabel = "Invite everybody you have ever met to a room that never ends and stay there until morning";
/**
 * Stands in wherever a press handler is passed but no reaction is wanted.
 */
const nothing = () => undefined;

export const gallery: GalleryEntry[] = [
  {
    name: "PlioText",
    // Walks the whole table of text types, so each type prints its own name in its own style. The
    // digits after it show how numbers look in that style.
    render: () =>
      (keysOf(textTypes) as PlioTextType[]).map((type) => (
        <PlioText key={type} type={type} color="white">
          {type} 0123
        </PlioText>
      )),
  },
  {
    name: "PlioText, one line, two lines, shrunk to fit, waiting",
    // The same long label is limited to one line and then to two, so the cuts can be compared. The
    // third text asks to shrink instead, and its limit of one line is what it has to shrink to.
    render: () => (
      <Stack>
        <PlioText color="white" numberOfLines={1}>
          {longLabel}
        </PlioText>
        <PlioText color="turquoise" numberOfLines={2}>
          {longLabel}
        </PlioText>
        <PlioText color="lilac" numberOfLines={1} adjustsFontSizeToFit align="center">
          Shrinks until it fits on the one line
        </PlioText>
        <PlioText color="white" align="center" hasAnimatingEllipsis>
          Joining
        </PlioText>
      </Stack>
    ),
  },
  {
    name: "CoreButtonPrimary",
    // Pairs each variant with a label, some with an icon. The loading icon goes with disabled, as
    // in a save under way, and the last button tests the long label beside an icon.
    render: () => (
      <Stack>
        <CoreButtonPrimary variant="cta" label="Start a room" />
        <CoreButtonPrimary variant="default" label="Not now" />
        <CoreButtonPrimary variant="danger" label="Delete account" />
        <CoreButtonPrimary variant="live" label="Join" icon="game" />
        <CoreButtonPrimary variant="list" label="Continue with e-mail" icon="email" />
        <CoreButtonPrimary variant="reward" label="Claim 50 gems" />
        <CoreButtonPrimary variant="cta" label="Saving" icon="loading" disabled />
        <CoreButtonPrimary variant="list" label="English" icon="star" checkmark />
        <CoreButtonPrimary variant="cta" label={longLabel} icon="invite" />
      </Stack>
    ),
  },
  {
    name: "CoreButtonHelper",
    // The first and the last differ only in disabled, which makes the dimming easy to compare.
    render: () => (
      <Stack>
        <CoreButtonHelper variant="default" label="Maybe later" />
        <CoreButtonHelper variant="danger" label="Remove friend" />
        <CoreButtonHelper variant="default" label="Maybe later" disabled />
      </Stack>
    ),
  },
  {
    name: "CoreButtonIcon, CloseButtonTransparent",
    // Every variant appears once at the default size. The two after them change the size to 40 and
    // 64, and the larger is also disabled.
    render: () => (
      <Line>
        {keysOf(iconVariants).map((variant) => (
          <CoreButtonIcon key={variant} variant={variant} icon="mic" />
        ))}
        <CoreButtonIcon variant="cta" icon="close" size={40} />
        <CoreButtonIcon variant="cta" icon="add" size={64} disabled />
        <CloseButtonTransparent onPress={nothing} />
      </Line>
    ),
  },
  {
    name: "CoreButtonBadge",
    // The index varies the content: variant 0 has the icon and counter 0, variant 1 has no icon
    // and counter 1, variant 2 has the icon again and counter 2. Reordering the variants table
    // therefore changes which of them show an icon. Two fixed badges follow, one with an icon
    // alone and one disabled.
    render: () =>
      (["small", "medium"] as const).map((size) => (
        <Line key={size}>
          {keysOf(badgeVariants).map((variant, index) => (
            <CoreButtonBadge
              key={variant}
              variant={variant}
              size={size}
              icon={index % 2 ? undefined : "game"}
              label="Play"
              counter={index}
            />
          ))}
          <CoreButtonBadge variant="cta" size={size} icon="add" />
          <CoreButtonBadge variant="special" size={size} label="Invited" disabled />
        </Line>
      )),
  },
  {
    name: "UserButton",
    // The first user has an address too long for the button and a close button; the second has no
    // email, so only the name is left to show.
    render: () => (
      <Stack>
        <UserButton
          user={{ displayName: "Mia", email: "mia.with.a.very.long.address@example.com" }}
          showCloseButton
        />
        <UserButton user={{ displayName: "Guest of the house" }} />
      </Stack>
    ),
  },
  {
    name: "CoreUserListSectionHeader, CoreUserListRow",
    // Covers the shapes that a row accepts. The right side is either an element or an object with
    // top and an optional bottom, and the avatar is a person with a status, an emoji, or left out.
    // One name and one subtitle are too long on purpose, to show which part gives way.
    render: () => (
      <Wide>
        <CoreUserListSectionHeader title="Friends" expanded onToggleExpanded={nothing} />
        <CoreUserListRow
          name="Mia"
          avatar={{ avatar: null, onlineStatus: "LOBBY" }}
          subtitle="Online"
          rightContent={<CoreButtonBadge variant="cta" icon="game" label="Play" />}
          onPress={nothing}
        />
        <CoreUserListRow
          name="Somebody whose name is longer than any screen of this world"
          avatar={{ avatar: null, onlineStatus: "ROOM" }}
          afterName={<CoreIcon icon="star" size={16} color="goldenPoppy" />}
          subtitle="Playing Ludo with three others in a room that you could join"
          subtitleColor="turquoise"
          subtitleChevron
          rightContent={{ top: "12:45", bottom: <CoreButtonBadge variant="live" counter={3} /> }}
        />
        <CoreUserListRow name="Chess club" avatar={{ emoji: "♟️" }} rightContent={{ top: "Mon" }} />
        <CoreUserListSectionHeader title="Everybody else" />
        <CoreUserListRow name="Nobody yet" greyedOut subtitle="Invited" />
      </Wide>
    ),
  },
  {
    name: "CoreButtonRow",
    // The long label sits in the middle row, so a change in its height is easy to see against its
    // neighbours.
    render: () => (
      <Wide>
        <CoreButtonRow variant="cta" icon="add" label="New group" />
        <CoreButtonRow variant="danger" icon="leave" label={longLabel} />
        <CoreButtonRow variant="dark" icon="settings" label="Settings" disabled />
      </Wide>
    ),
  },
  {
    name: "FilterTab",
    // A bare row is used because Line would add a gap and wrapping that do not belong to the tabs.
    // Only the first is active.
    render: () => (
      <View style={{ flexDirection: "row" }}>
        <FilterTab label="All" active />
        <FilterTab label="Missed" />
        <FilterTab label="Joined" />
      </View>
    ),
  },
  {
    name: "CoreTabBarBadge, CoreNotificationDot",
    // Each badge is laid over an icon in a View of its own, as a badge needs something to sit on.
    // The key is read back from the element and put on that View, since React looks for it on the
    // outermost element of a list. The gap of 32 comes after the spread and so replaces the 12
    // from line. The numbers run from 0 through 12 to 1234, to show an empty count and one that is
    // too wide.
    render: () => (
      <View style={{ ...line, gap: 32, paddingTop: 8 }}>
        {[
          <CoreTabBarBadge key="default" content={0} />,
          <CoreTabBarBadge key="red" variant="red" content={12} />,
          <CoreTabBarBadge key="long" variant="red" content={1234} />,
          <CoreTabBarBadge key="live" variant="live" content={3} />,
          <CoreTabBarBadge key="flag" variant="flag-override" />,
        ].map((badge) => (
          <View key={badge.key}>
            <CoreIcon icon="friends" />
            {badge}
          </View>
        ))}
        <View>
          <CoreButtonIcon variant="cta" icon="bell" size={40} />
          <CoreNotificationDot />
        </View>
      </View>
    ),
  },
  {
    name: "Option of a searchable list",
    // The option is drawn outside its list, so selected is set by hand and stays as it is when
    // pressed.
    render: () => (
      <Stack>
        <ItemComponent item={{ key: "en", label: "English" }} selected onPress={nothing} />
        <ItemComponent
          item={{ key: "dk", label: "Denmark", art: <CoreIcon icon="flag" color="red" /> }}
          selected={false}
          onPress={nothing}
        />
      </Stack>
    ),
  },
  {
    name: "PlioButton",
    // These buttons stand on white, unlike the other entries, and the icon of the iconOnly button
    // is dark to be visible there. Leaving out type shows the default look.
    render: () => (
      <View style={{ backgroundColor: "white", padding: 16 }}>
        <PlioButton type="CTA" title="Submit" onPress={nothing} />
        <PlioButton type="CTA" colorType="danger" title="Update" disabled onPress={nothing} />
        <PlioButton title="Default" onPress={nothing} />
        <PlioButton title="Default, chosen" chosen onPress={nothing} />
        <PlioButton type="helper" colorType="secondary" title="Add comment" onPress={nothing} />
        <PlioButton type="stack" title="Stack" disabled onPress={nothing} />
        <PlioButton type="tag" title="Did not talk" onPress={nothing} />
        <PlioButton type="tag" title="Other" chosen onPress={nothing} />
        <PlioButton type="badge" title="Denmark" hasDropDown onPress={nothing} />
        <PlioButton type="setting" title="Setting" onPress={nothing} />
        <PlioButton type="stackWithCheck" title="Stack with check" isSelected onPress={nothing} />
        <PlioButton
          type="iconOnly"
          icon={<CoreIcon icon="arrowLeft" color="darkViolet" />}
          onPress={nothing}
        />
        <PlioActivityIndicator paddingVertical={16} />
      </View>
    ),
  },
];
