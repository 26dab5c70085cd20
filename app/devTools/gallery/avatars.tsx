/*
 * Supplies gallery entries for the avatar components, fed with sample people from a JSON catalogue
 * and without any server. When the module loads, the catalogue's items are written into the cache
 * of a private Apollo client, under the query AvatarItemsDocument. Line wraps its children in that
 * client, so a query for the items below it can be answered from the cache. The entries pick
 * people by position, so the order of the catalogue decides who appears where.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from "@apollo/client";
import { ApolloProvider } from "@apollo/client/react";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioAvatarFullWidth } from "@/components/avatar/PlioAvatarFullWidth";
import { PlioAvatarGroup } from "@/components/avatar/PlioAvatarGroup";
import { PlioUserAvatarWithStatusIndicator } from "@/components/avatar/PlioUserAvatarWithStatusIndicator";
import { AvatarItemsDocument, type AvatarItemsQuery } from "@/graphql/documents.generated";
import type { GalleryEntry } from "../galleryEntry";

/**
 * The query result may be null, and NonNullable strips that so the node list can be named on its
 * own.
 */
type Nodes = NonNullable<AvatarItemsQuery["avatarItems"]>["nodes"];

/**
 * The cast is not checked against the JSON. Each person is a list of item ids, and the entries
 * below reach up to people[8], so the catalogue needs nine people to fill every place; a missing
 * one arrives as undefined, just like no avatar.
 */
const { items, onboardingAvatars: people } = require("../../../assets/avatars/catalogue.json") as {
  items: Nodes;
  onboardingAvatars: number[][];
};

/**
 * The empty link completes without a result, so no request leaves this client and what is not in
 * the cache stays unanswered.
 */
const client = new ApolloClient({ cache: new InMemoryCache(), link: ApolloLink.empty() });
// This has to run before the first avatar renders, which holds because it runs at module load. The
// __typename comes after the spread, so it wins over one in the JSON; the cache uses it to tell
// what kind of object it stores.
client.writeQuery<AvatarItemsQuery>({
  query: AvatarItemsDocument,
  data: {
    avatarItems: {
      __typename: "AvatarItemsConnection",
      nodes: items.map((item) => ({ ...item, __typename: "AvatarItem" })),
    },
  },
});

const Line = ({ children }: { children: ReactNode }) => (
  <ApolloProvider client={client}>
    <View style={styles.line}>{children}</View>
  </ApolloProvider>
);

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12 },
  wide: { marginHorizontal: -16 },
  tint: { backgroundColor: "rgba(0, 255, 160, 0.4)" },
});

/**
 * The group component takes objects instead of bare id lists, so each person is wrapped once here.
 */
const users = people.map((avatar) => ({ avatar }));
const statuses = ["LOBBY", "AWAY", "ROOM", "OFFLINE", "INACTIVE"];

export const gallery: GalleryEntry[] = [
  {
    name: "PlioAvatar, flat",
    // The joined ids serve as the key, for example "336,103" for [336, 103], so two equal avatars
    // in the catalogue would clash.
    render: () => (
      <Line>
        {people.map((avatar) => (
          <PlioAvatar key={avatar.join()} avatar={avatar} size={56} />
        ))}
      </Line>
    ),
  },
  {
    name: "PlioAvatar, composite",
    render: () => (
      <Line>
        {people.map((avatar) => (
          <PlioAvatar key={avatar.join()} avatar={avatar} size={56} composite />
        ))}
      </Line>
    ),
  },
  {
    name: "PlioAvatar: nobody, inactive, overlay, border, not cropped, wide background, one that does not come",
    // The last avatar repeats the id 103 two hundred times; it is the one that the name says does
    // not come. The first gets no avatar at all.
    render: () => (
      <Line>
        <PlioAvatar size={56} />
        <PlioAvatar avatar={people[0]} size={56} isInactive />
        <PlioAvatar avatar={people[1]} size={56} customOverlayStyle={styles.tint} />
        <PlioAvatar avatar={people[2]} size={56} customStyle={{ borderWidth: 3, borderColor: "white" }} />
        <PlioAvatar avatar={people[3]} size={56} composite isCropped={false} isBackgroundTransparent />
        <PlioAvatar avatar={people[4]} size={120} composite useFullBackground />
        <PlioAvatar avatar={Array.from({ length: 200 }, () => 103)} size={56} />
      </Line>
    ),
  },
  {
    name: "PlioUserAvatarWithStatusIndicator",
    // Each diameter gets its own line. Status and person share an index, so LOBBY goes with
    // people[0] and INACTIVE with people[4], while people[6] shows the joinable variant.
    render: () =>
      [40, 64].map((diameter) => (
        <Line key={diameter}>
          {statuses.map((status, index) => (
            <PlioUserAvatarWithStatusIndicator
              key={status}
              diameter={diameter}
              avatar={people[index]}
              onlineStatus={status}
            />
          ))}
          <PlioUserAvatarWithStatusIndicator
            diameter={diameter}
            avatar={people[6]}
            onlineStatus="ROOM"
            joinable
            useJoinButton
          />
        </Line>
      )),
  },
  {
    name: "CoreGroupAvatar",
    // The emoji double as keys and must differ from each other. The later ones cover the
    // fallbacks: a text that is no emoji, no emoji at all, and an app id in its place.
    render: () => (
      <Line>
        {["🦙", "😀", "♟️", "🇩🇰", "🏳️‍🌈", "🎲"].map((emoji) => (
          <CoreGroupAvatar key={emoji} emoji={emoji} size={40} />
        ))}
        <CoreGroupAvatar emoji="🇩🇰" size={40} noBackground useLocalEmojiAssets />
        <CoreGroupAvatar emoji="🦙" size={96} />
        <CoreGroupAvatar emoji="no emoji" size={40} />
        <CoreGroupAvatar size={40} />
        <CoreGroupAvatar appId={1} size={40} />
      </Line>
    ),
  },
  {
    name: "PlioAvatarGroup",
    // The slices set the group size: three, five and one. The mixed group passes every shape of
    // member used here, with the avatar directly, null, nested in userProfileEditable, or replaced
    // by an emoji.
    render: () => (
      <>
        <PlioAvatarGroup users={users} limit={5} externalUserCount={1000} />
        <PlioAvatarGroup users={users.slice(0, 3)} externalUserCount={2500} size={40} />
        <PlioAvatarGroup users={users.slice(0, 5)} size={32} noBorder />
        <PlioAvatarGroup users={users.slice(0, 1)} size={48} showAlone />
        <PlioAvatarGroup
          users={[{ emoji: "🦙" }, { avatar: null }, { userProfileEditable: users[3] }, { emoji: "🎲" }]}
          size={48}
        />
        <PlioAvatarGroup users={[...users.slice(0, 2), { emoji: "🦙" }]} customOverlayStyle={styles.tint} />
      </>
    ),
  },
  {
    name: "PlioAvatarFullWidth",
    // Line would lay these out in a wrapping row, so the client is provided directly and the
    // avatars stack over the full width. The last one leaves out the id 109 to show a person
    // without that item.
    render: () => (
      <ApolloProvider client={client}>
        <View style={styles.wide}>
          <PlioAvatarFullWidth avatar={people[0]} size={160} height={180} position="right" />
          <PlioAvatarFullWidth avatar={people[8]} size={160} height={180} position="center" />
          <PlioAvatarFullWidth
            avatar={people[6]?.filter((id) => id !== 109)}
            size={120}
            height={130}
            position="left"
          />
        </View>
      </ApolloProvider>
    ),
  },
];
