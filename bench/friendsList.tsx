/** The list of the friends tab, with more friends than any real user has. It needs no server. */
import { ApolloProvider } from "@apollo/client/react";
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { FriendList } from "@/flows/core/friends/screens/list/FriendList";
import { client } from "@/graphql/client";
import {
  FriendsAndGroupsDocument,
  type FriendFragment,
  type GroupFragment,
} from "@/graphql/documents.generated";

type Person = { avatar: number[]; name: string; onlineStatus: string | undefined };

const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

/**
 * The id also sets the age in minutes and the number of unseen messages. That number is 0 unless
 * the id is a multiple of 7: conversation 14 has 14 unseen messages, conversation 15 none. The
 * only message comes from the user with the same id.
 */
const makeConversation = (id: number): GroupFragment & { __typename: "Group" } => ({
  __typename: "Group",
  id,
  type: "FRIEND",
  createdAt: minutesAgo(id),
  freeFormRestriction: null,
  unseenMsgsCount: id % 7 ? 0 : id,
  appId: null,
  name: null,
  emoji: null,
  tag: null,
  externalGroupCode: null,
  shareLink: null,
  groupMsgs: {
    __typename: "GroupMsgsConnection",
    pageInfo: { __typename: "PageInfo", hasNextPage: false, endCursor: null },
    nodes: [
      {
        __typename: "GroupMsg",
        groupId: id,
        groupMsgOrder: 1,
        userId: id,
        cannedMsgId: null,
        text: "Played Ludo with you yesterday",
        type: "USER_FREE_FORM",
        createdAt: minutesAgo(id),
        updatedAt: minutesAgo(id),
        groupInvite: null,
        systemInitiatorUserId: null,
        systemAboutUserIds: null,
        systemInfo: null,
        roomId: null,
      },
    ],
  },
});

/**
 * One number, counted from 1, is the id of the friend, the user, the group and the room, which
 * keeps them matched. The times grow older with `index`, so the first person is the latest friend.
 * A status that is undefined becomes "OFFLINE". Open rooms go to the indexes 1, 21, 41 and so on.
 */
const makeFriend = ({ avatar, name, onlineStatus = "OFFLINE" }: Person, index: number): FriendFragment => ({
  __typename: "UserUserFriend",
  id: index + 1,
  aboutUserId: index + 1,
  becameFriendsAt: minutesAgo(index),
  latestInteractionAt: minutesAgo(index),
  type: "TAG",
  status: "FRIEND",
  isNewFriend: false,
  onlineStatus,
  groupId: index + 1,
  group: makeConversation(index + 1),
  requestGroup: null,
  matchingApp: null,
  matchingContext: null,
  // So that there is at most one friend with an open room on the screen at a time.
  joinableRoom: index % 20 === 1 ? { __typename: "Room", id: index + 1, endedAt: null } : null,
  userProfileEditable: {
    __typename: "UserProfileEditable",
    userId: index + 1,
    aboutMe: null,
    displayName: name,
    avatar,
  },
});

/**
 * Writes a complete answer to the query, because a missing field could make the cache count as
 * incomplete and send the query to a server. There are no groups besides those of the friends.
 */
const fillCache = (people: Person[]) =>
  client.writeQuery({
    query: FriendsAndGroupsDocument,
    data: {
      currentUserFriends: {
        __typename: "UserUserFriendsConnection",
        nodes: people.map(makeFriend),
      },
      currentUserGroups: { __typename: "GroupsConnection", nodes: [] },
      currentUserSystemTime: minutesAgo(0),
      currentUser: {
        __typename: "User",
        id: 1,
        userPrivateReadonly: null,
        userRewards: { __typename: "UserRewardsConnection", nodes: [] },
      },
    },
  });

/**
 * Made once for the module. A navigator made during rendering would be a new component type each
 * time, and React would mount its screens anew.
 */
const Stack = createStackNavigator();
/** As in the app. Without `flex` the card would grow with the list, which would draw all rows and never scroll. */
const screenOptions = { headerShown: false, cardStyle: { flex: 1 } };

/**
 * Fills the cache before it returns the component, so that the friends are there at the first
 * render. The `client` is shared: a later call writes to the same query.
 */
export const makeFriendsList = (people: Person[]) => {
  fillCache(people);
  // The navigator gives `FriendList` the navigation props and context that a screen of the app
  // has.
  return function Friends() {
    return (
      <ApolloProvider client={client}>
        <NavigationContainer>
          <Stack.Navigator screenOptions={screenOptions}>
            <Stack.Screen name="FRIENDS_TAB" component={FriendList} />
          </Stack.Navigator>
        </NavigationContainer>
      </ApolloProvider>
    );
  };
};
