/** A conversation of ten thousand messages, which are all loaded. It needs no server. */
import { ApolloProvider } from "@apollo/client/react";
import { ImageBackground, StyleSheet } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { MsgList } from "@/flows/core/messaging/screens/conversation/MsgList";
import { client } from "@/graphql/client";
import { ProfileDocument, type GroupMsgFragment } from "@/graphql/documents.generated";

const LENGTH = 10_000;
const SENDERS = 7;

const texts = [
  "Ready when you are",
  "One more round? I was so close that time, and the last jump was pure bad luck",
  "🎉🐌",
  "Haha no",
  "Bring the others, we need four for this one. It is not half as much fun with three.",
];

/**
 * Messages are five minutes apart: number 10,000 is from now, number 1 from about 35 days ago. Two
 * in a row share a sender: 2 and 3 come from user 2, 4 and 5 from user 3, and 14 from user 1
 * again.
 */
const makeMsg = (groupMsgOrder: number): GroupMsgFragment => {
  const createdAt = new Date(Date.now() - (LENGTH - groupMsgOrder) * 5 * 60_000).toISOString();
  return {
    __typename: "GroupMsg",
    groupId: 1,
    groupMsgOrder,
    userId: 1 + (Math.floor(groupMsgOrder / 2) % SENDERS),
    cannedMsgId: null,
    text: `${texts[groupMsgOrder % texts.length]}`,
    type: "USER_FREE_FORM",
    createdAt,
    updatedAt: createdAt,
    groupInvite: null,
    systemInitiatorUserId: null,
    systemAboutUserIds: null,
    systemInfo: null,
    roomId: null,
  };
};

const ignore = () => {};

export const makeConversation = (avatars: number[][]) => {
  // Newest first: index 0 gives number 10,000, the last index number 1. They are made here,
  // outside the component, so that rendering does not include making them.
  const msgs = Array.from({ length: LENGTH }, (_, index) => makeMsg(LENGTH - index));
  // Puts the profiles into the cache before the first render, so that queries for them can be
  // answered without a server. `avatars` is read by user id, so its entry 0 is unused, and a
  // missing entry becomes an empty avatar.
  for (let userId = 1; userId <= SENDERS; userId++)
    client.writeQuery({
      query: ProfileDocument,
      variables: { id: userId },
      data: {
        userProfileEditableByUserId: {
          __typename: "UserProfileEditable",
          userId,
          aboutMe: null,
          displayName: `Player ${userId}`,
          avatar: avatars[userId] ?? [],
        },
      },
    });
  return function Conversation() {
    return (
      <ApolloProvider client={client}>
        <ImageBackground source={nativeAssets.artMsgScreenBackground} style={styles.screen}>
          <MsgList msgs={msgs} onPressAvatar={ignore} />
        </ImageBackground>
      </ApolloProvider>
    );
  };
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
