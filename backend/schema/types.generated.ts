// Made by `npm run graphql`. Do not edit.

export type Maybe<T> = T | null;
export type InputMaybe<T> = Maybe<T>;
export type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
export type MakeOptional<T, K extends keyof T> = Omit<T, K> & { [SubKey in K]?: Maybe<T[SubKey]> };
export type MakeMaybe<T, K extends keyof T> = Omit<T, K> & { [SubKey in K]: Maybe<T[SubKey]> };
export type MakeEmpty<T extends { [key: string]: unknown }, K extends keyof T> = { [_ in K]?: never };
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/** All built-in and custom scalars, mapped to their actual values */
export type Scalars = {
  ID: { input: string; output: string; }
  String: { input: string; output: string; }
  Boolean: { input: boolean; output: boolean; }
  Int: { input: number; output: number; }
  Float: { input: number; output: number; }
  Cursor: { input: string; output: string; }
  Datetime: { input: string; output: string; }
  JSON: { input: unknown; output: unknown; }
};

export type AlltimeConnectedRooms = {
  friendRoomCount?: Maybe<Scalars['Int']['output']>;
  matchingRoomCount?: Maybe<Scalars['Int']['output']>;
};

export type App = {
  androidDeeplinkPrefix?: Maybe<Scalars['String']['output']>;
  friendActive?: Maybe<Scalars['Boolean']['output']>;
  id: Scalars['Int']['output'];
  imageFolderSlug?: Maybe<Scalars['String']['output']>;
  iosDeeplinkPrefix?: Maybe<Scalars['String']['output']>;
  title: Scalars['String']['output'];
};

/** Category of a partner app */
export type AppCategory =
  | 'COMMUNICATION'
  | 'ENTERTAINMENT'
  | 'GAME'
  | 'MUSIC'
  | 'SOCIAL';

/** How a partner-app account is linked */
export type AppLinkAccountMethod =
  | 'LINK'
  | 'NAME';

/** Whether a linked account gives a skill value */
export type AppLinkAccountProvidesSkill =
  | 'NO_SKILL'
  | 'NUMERIC';

export type AppSkillCategoriesOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

/** How players team up in a partner app */
export type AppTeamUpMethod =
  | 'NAME'
  | 'NO_DEEP_LINK'
  | 'OPEN_APP'
  | 'TEAM_LINK';

/** State of the user's account link to a partner app */
export type AppUserInfoAccountLinkingStatus =
  | 'LATER'
  | 'LINKED'
  | 'UNDETERMINED';

export type AppUserInfosOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type AppsConnection = {
  nodes: Array<App>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type AppsOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type AvatarItem = {
  assetRoute?: Maybe<Array<Maybe<Scalars['String']['output']>>>;
  category: AvatarItemCategory;
  editorOrder?: Maybe<Scalars['Int']['output']>;
  facialHairSet?: Maybe<Scalars['String']['output']>;
  gemCost?: Maybe<Scalars['Int']['output']>;
  id: Scalars['Int']['output'];
  pickerColor?: Maybe<Array<Maybe<Scalars['String']['output']>>>;
};

/** Category of an avatar item (first-generation names and V2_ names) */
export type AvatarItemCategory =
  | 'ACCESSORY'
  | 'BACKGROUND'
  | 'BASE'
  | 'EXPRESSION'
  | 'HAIR'
  | 'HEADGEAR'
  | 'V2_ACCESSORIES'
  | 'V2_BACKGROUND'
  | 'V2_BASE'
  | 'V2_BASE_COLOR'
  | 'V2_BASE_SHAPE'
  | 'V2_BLUSH'
  | 'V2_EYEBROWS'
  | 'V2_EYEBROW_COLOR'
  | 'V2_EYEBROW_SHAPE'
  | 'V2_EYES'
  | 'V2_EYE_COLOR'
  | 'V2_EYE_SHAPE'
  | 'V2_FACIAL_HAIR'
  | 'V2_FACIAL_HAIR_COLOR'
  | 'V2_FACIAL_HAIR_SHAPE'
  | 'V2_HAIR'
  | 'V2_HAIR_COLOR'
  | 'V2_HAIR_SHAPE'
  | 'V2_MOUTH'
  | 'V2_OUTFIT';

/** Picker colour of an avatar item */
export type AvatarItemColor =
  | 'AQUA'
  | 'PEACH'
  | 'PINK'
  | 'PURPLE'
  | 'SEAFOAM'
  | 'VIOLET';

export type AvatarItemsConnection = {
  nodes: Array<AvatarItem>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type AvatarItemsOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type CannedMsg = {
  appId?: Maybe<Scalars['Int']['output']>;
  canBeSent: Scalars['Boolean']['output'];
  contentSlug?: Maybe<Scalars['String']['output']>;
  id: Scalars['Int']['output'];
  subtype?: Maybe<MsgSubtype>;
  subtypeSortOrder?: Maybe<Scalars['Int']['output']>;
  text?: Maybe<Scalars['String']['output']>;
  type: MsgType;
};

export type CannedMsgsConnection = {
  nodes: Array<CannedMsg>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type CannedMsgsOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type CreateInterestRequestInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  interestRequest: InterestRequestInput;
};

export type CreateInterestRequestPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CreateRoomConnectionUserEventInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  roomConnectionUserEvent: RoomConnectionUserEventInput;
};

export type CreateRoomConnectionUserEventPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CreateRoomUserEventInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  roomUserEvent: RoomUserEventInput;
};

export type CreateRoomUserEventPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CreateUserRatingInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  userRating: UserRatingInput;
};

export type CreateUserRatingPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
  userRating?: Maybe<UserRating>;
};

export type Curation = {
  displayType?: Maybe<CurationDisplayType>;
  emoji?: Maybe<Scalars['String']['output']>;
  gameIds?: Maybe<Array<Maybe<Scalars['Int']['output']>>>;
  homeGameMaxToDisplay?: Maybe<Scalars['Int']['output']>;
  id: Scalars['Int']['output'];
  key?: Maybe<CurationKey>;
  localized?: Maybe<CurationLocalized>;
  showIn?: Maybe<CurationShowIn>;
  updatedAt?: Maybe<Scalars['Datetime']['output']>;
  visibility?: Maybe<CurationVisibilityType>;
};

/** How a curation row is shown */
export type CurationDisplayType =
  | 'ALL_GAMES'
  | 'FEATURED'
  | 'FIND_TEAMMATE'
  | 'SIMPLE_LIST'
  | 'TOP';

/** Whether a curation may move on the home screen */
export type CurationHomeDisplayFlexibilityType =
  | 'CAN_ROTATE'
  | 'STRICT';

/** Fixed keys of curated game lists */
export type CurationKey =
  | 'BEST_FOR_1'
  | 'BEST_FOR_2'
  | 'BEST_FOR_3'
  | 'BEST_FOR_4_PLUS'
  | 'FIND_TEAMMATE'
  | 'MY_FAVORITES'
  | 'NEW_GAMES'
  | 'PLAY_AGAIN';

export type CurationLocalized = {
  id: Scalars['Int']['output'];
  title?: Maybe<Scalars['String']['output']>;
  titleTranslated?: Maybe<Scalars['String']['output']>;
};

/** Where a curation is shown */
export type CurationShowIn =
  | 'EVERYWHERE'
  | 'HOME_ONLY'
  | 'ROOM_ONLY';

/** How a curation's list is made */
export type CurationType =
  | 'DYNAMIC'
  | 'MATERIALIZED';

/** Who sees a curation */
export type CurationVisibilityType =
  | 'EMPLOYEES_ONLY'
  | 'HIDDEN'
  | 'PUBLIC';

export type CurationsConnection = {
  nodes: Array<Curation>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type CurrentUserAcceptFriendRequestInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserId: Scalars['Int']['input'];
};

export type CurrentUserAcceptFriendRequestPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserAddFriendInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserTag?: InputMaybe<Scalars['String']['input']>;
  pLinkKey?: InputMaybe<Scalars['String']['input']>;
};

export type CurrentUserAddFriendPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
  userUserFriend?: Maybe<UserUserFriend>;
};

export type CurrentUserAddUserToRoomInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserId: Scalars['Int']['input'];
  pGroupId?: InputMaybe<Scalars['Int']['input']>;
  pRoomId: Scalars['Int']['input'];
};

export type CurrentUserAddUserToRoomPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserAddUsersToGroupInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserIds: Array<Scalars['Int']['input']>;
  pGroupId: Scalars['Int']['input'];
};

export type CurrentUserAddUsersToGroupPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  groupMsg?: Maybe<GroupMsg>;
  query?: Maybe<Query>;
};

export type CurrentUserCancelMatchingInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
};

export type CurrentUserCancelMatchingPayload = {
  boolean?: Maybe<Scalars['Boolean']['output']>;
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserClaimOnboardingRewardInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pRewardType: Scalars['String']['input'];
};

export type CurrentUserClaimOnboardingRewardPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserClaimQuestRewardInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pQuestUserIds: Array<Scalars['Int']['input']>;
};

export type CurrentUserClaimQuestRewardPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserCreateFriendRequestInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserId: Scalars['Int']['input'];
  pRequestGroupId?: InputMaybe<Scalars['Int']['input']>;
  pRequestSource: Scalars['String']['input'];
};

export type CurrentUserCreateFriendRequestPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserCreateGameCommentInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  gameId: Scalars['Int']['input'];
  text: Scalars['String']['input'];
};

export type CurrentUserCreateGameCommentPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  gameComment?: Maybe<GameComment>;
  query?: Maybe<Query>;
};

export type CurrentUserCreateGroupInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pEmoji: Scalars['String']['input'];
  pName: Scalars['String']['input'];
};

export type CurrentUserCreateGroupPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  group?: Maybe<Group>;
  query?: Maybe<Query>;
};

export type CurrentUserCreateRoomAndInviteInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pInitialGameId?: InputMaybe<Scalars['Int']['input']>;
  pInviteGroupIds?: InputMaybe<Array<Scalars['Int']['input']>>;
  pInviteUserIds?: InputMaybe<Array<Scalars['Int']['input']>>;
  pSource: Scalars['String']['input'];
};

export type CurrentUserCreateRoomAndInvitePayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserCreateRoomAndRingInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserId: Scalars['Int']['input'];
  pGroupId?: InputMaybe<Scalars['Int']['input']>;
  pSource: Scalars['String']['input'];
};

export type CurrentUserCreateRoomAndRingPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserDeviceSignOutAndDeleteAccountInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
};

export type CurrentUserDeviceSignOutAndDeleteAccountPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserDeviceSignOutInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
};

export type CurrentUserDeviceSignOutPayload = {
  boolean?: Maybe<Scalars['Boolean']['output']>;
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserDismissFriendSuggestionInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pFriendSuggestionId: Scalars['Int']['input'];
};

export type CurrentUserDismissFriendSuggestionPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserGrantGameTesterAccessInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pLinkKey: Scalars['String']['input'];
};

export type CurrentUserGrantGameTesterAccessPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  game?: Maybe<Game>;
  query?: Maybe<Query>;
};

export type CurrentUserInviteGroupToRoomInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pGroupId: Scalars['Int']['input'];
  pRoomId: Scalars['Int']['input'];
};

export type CurrentUserInviteGroupToRoomPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserInviteRoommateInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserId: Scalars['Int']['input'];
  pGroupId?: InputMaybe<Scalars['Int']['input']>;
  pRoomId: Scalars['Int']['input'];
};

export type CurrentUserInviteRoommatePayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserJoinGroupInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pLinkKey?: InputMaybe<Scalars['String']['input']>;
  pTag?: InputMaybe<Scalars['String']['input']>;
};

export type CurrentUserJoinGroupPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  group?: Maybe<Group>;
  query?: Maybe<Query>;
};

export type CurrentUserJoinRoomInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pFriendId?: InputMaybe<Scalars['Int']['input']>;
  pLinkKey?: InputMaybe<Scalars['String']['input']>;
  pRoomId?: InputMaybe<Scalars['Int']['input']>;
  pSource?: InputMaybe<Scalars['String']['input']>;
};

export type CurrentUserJoinRoomPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserJoinableRoomRecord = {
  err?: Maybe<Scalars['String']['output']>;
  room?: Maybe<Room>;
};

export type CurrentUserKickUserFromGroupInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserId: Scalars['Int']['input'];
  pGroupId: Scalars['Int']['input'];
};

export type CurrentUserKickUserFromGroupPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  groupMsg?: Maybe<GroupMsg>;
  query?: Maybe<Query>;
};

export type CurrentUserLeaveGroupInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pGroupId: Scalars['Int']['input'];
  pLeaveReason: Scalars['String']['input'];
};

export type CurrentUserLeaveGroupPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserLikeGameCommentInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pActive: Scalars['Boolean']['input'];
  pGameCommentId: Scalars['Int']['input'];
};

export type CurrentUserLikeGameCommentPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserPokeRoommateInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserId: Scalars['Int']['input'];
  pRoomId: Scalars['Int']['input'];
};

export type CurrentUserPokeRoommatePayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserPollServerInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAppRoute: Scalars['String']['input'];
  pAppState: Scalars['String']['input'];
  pClientOccurredAt: Scalars['Datetime']['input'];
  pClientVersion: Scalars['String']['input'];
  pInnerRoute: Scalars['String']['input'];
  pJsSessionId: Scalars['String']['input'];
  pNativeSessionId: Scalars['String']['input'];
  pUserId: Scalars['Int']['input'];
};

export type CurrentUserPollServerPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
  userPollServerPayload?: Maybe<UserPollServerPayload>;
};

export type CurrentUserPurchaseItemInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAvatarItemId: Scalars['Int']['input'];
};

export type CurrentUserPurchaseItemPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserPurchaseMatchingInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pGemCost: Scalars['Int']['input'];
  pRoomId: Scalars['Int']['input'];
  pType: Scalars['String']['input'];
};

export type CurrentUserPurchaseMatchingPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserQueueLiveMatchingInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pGameIds?: InputMaybe<Array<InputMaybe<Scalars['Int']['input']>>>;
};

export type CurrentUserQueueLiveMatchingPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
  result?: Maybe<CurrentUserQueueLiveMatchingRecord>;
};

export type CurrentUserQueueLiveMatchingRecord = {
  oCallKeepId?: Maybe<Scalars['Int']['output']>;
  oCallKeepUuid?: Maybe<Scalars['String']['output']>;
  oMatchingDurationEstimates?: Maybe<Array<Scalars['Int']['output']>>;
};

export type CurrentUserRejectFriendRequestInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserId: Scalars['Int']['input'];
};

export type CurrentUserRejectFriendRequestPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserRemoveFriendshipInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserId: Scalars['Int']['input'];
};

export type CurrentUserRemoveFriendshipPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserReportGameCommentInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pGameCommentId: Scalars['Int']['input'];
  pReason: Scalars['String']['input'];
};

export type CurrentUserReportGameCommentPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserReportUserInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserId: Scalars['Int']['input'];
  pGroupId?: InputMaybe<Scalars['Int']['input']>;
  pReportReason: Scalars['String']['input'];
  pRoomId?: InputMaybe<Scalars['Int']['input']>;
  pType: Scalars['String']['input'];
};

export type CurrentUserReportUserPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
  userUserFeedback?: Maybe<UserUserFeedback>;
};

export type CurrentUserResetOnboardingIfNeededInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
};

export type CurrentUserResetOnboardingIfNeededPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserSendFriendMsgInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserId: Scalars['Int']['input'];
  pCannedMsgId?: InputMaybe<Scalars['Int']['input']>;
  pFreeFormMsg?: InputMaybe<Scalars['String']['input']>;
};

export type CurrentUserSendFriendMsgPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  group?: Maybe<Group>;
  groupMsg?: Maybe<GroupMsg>;
  query?: Maybe<Query>;
};

export type CurrentUserSendGroupInvitesInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserIds: Array<InputMaybe<Scalars['Int']['input']>>;
  pText: Scalars['String']['input'];
};

export type CurrentUserSendGroupInvitesPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  integers?: Maybe<Array<Maybe<Scalars['Int']['output']>>>;
  query?: Maybe<Query>;
};

export type CurrentUserSendNonFriendGroupMsgInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pCannedMsgId?: InputMaybe<Scalars['Int']['input']>;
  pFreeFormMsg?: InputMaybe<Scalars['String']['input']>;
  pGroupId: Scalars['Int']['input'];
};

export type CurrentUserSendNonFriendGroupMsgPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  group?: Maybe<Group>;
  groupMsg?: Maybe<GroupMsg>;
  query?: Maybe<Query>;
};

export type CurrentUserSetGameFavoritedInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pGameId: Scalars['Int']['input'];
  pIsFavorite: Scalars['Boolean']['input'];
};

export type CurrentUserSetGameFavoritedPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  game?: Maybe<Game>;
  query?: Maybe<Query>;
};

export type CurrentUserShowDialogAfterRoomRecord = {
  oDialogType?: Maybe<Scalars['String']['output']>;
};

export type CurrentUserStartInvite3FriendsChallengeInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
};

export type CurrentUserStartInvite3FriendsChallengePayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserTrackLinkShareInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAction: Scalars['String']['input'];
  pLinkKey: Scalars['String']['input'];
  pOpenUuid?: InputMaybe<Scalars['String']['input']>;
  pSource: Scalars['String']['input'];
};

export type CurrentUserTrackLinkSharePayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserUpdateFriendBoostInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pEnabled?: InputMaybe<Scalars['Boolean']['input']>;
};

export type CurrentUserUpdateFriendBoostPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserUpdateGroupInfoInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pEmoji?: InputMaybe<Scalars['String']['input']>;
  pGroupId: Scalars['Int']['input'];
  pName?: InputMaybe<Scalars['String']['input']>;
};

export type CurrentUserUpdateGroupInfoPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  groupMsg?: Maybe<GroupMsg>;
  query?: Maybe<Query>;
};

export type CurrentUserUpdateUserLeaveRoomInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pRoomId: Scalars['Int']['input'];
};

export type CurrentUserUpdateUserLeaveRoomPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserUpdateUserUserFriendInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pAboutUserId: Scalars['Int']['input'];
  pIsAcknowledged?: InputMaybe<Scalars['Boolean']['input']>;
  pIsNewFriend?: InputMaybe<Scalars['Boolean']['input']>;
};

export type CurrentUserUpdateUserUserFriendPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
  userUserFriend?: Maybe<UserUserFriend>;
};

export type CurrentUserViewedFriendSuggestionInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pFriendSuggestionId: Scalars['Int']['input'];
};

export type CurrentUserViewedFriendSuggestionPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type CurrentUserViewedFriendSuggestionProfileInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  pFriendSuggestionId: Scalars['Int']['input'];
};

export type CurrentUserViewedFriendSuggestionProfilePayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type DevicePatch = {
  apiLevel?: InputMaybe<Scalars['String']['input']>;
  brand?: InputMaybe<Scalars['String']['input']>;
  carrier?: InputMaybe<Scalars['String']['input']>;
  deviceCountry?: InputMaybe<Scalars['String']['input']>;
  deviceLanguageCode?: InputMaybe<Scalars['String']['input']>;
  freeDiskStorage?: InputMaybe<Scalars['String']['input']>;
  isEmulator?: InputMaybe<Scalars['String']['input']>;
  isTablet?: InputMaybe<Scalars['String']['input']>;
  manufacturer?: InputMaybe<Scalars['String']['input']>;
  maxMemory?: InputMaybe<Scalars['String']['input']>;
  model?: InputMaybe<Scalars['String']['input']>;
  screenHeight?: InputMaybe<Scalars['Int']['input']>;
  screenWidth?: InputMaybe<Scalars['Int']['input']>;
  systemName?: InputMaybe<DeviceSystemName>;
  systemVersion?: InputMaybe<Scalars['String']['input']>;
  totalDiskCapacity?: InputMaybe<Scalars['String']['input']>;
  totalMemory?: InputMaybe<Scalars['String']['input']>;
};

/** Operating system of a device */
export type DeviceSystemName =
  | 'ANDROID'
  | 'IOS'
  | 'WEB';

export type DeviceUserInfo = {
  deviceId: Scalars['String']['output'];
  id: Scalars['Int']['output'];
  installedApps?: Maybe<Array<Maybe<Scalars['Int']['output']>>>;
  micPermission?: Maybe<DeviceUserInfoMicPermission>;
  notificationCommentLike?: Maybe<Scalars['Boolean']['output']>;
  notificationFriendOnline?: Maybe<Scalars['Boolean']['output']>;
  notificationFriendPing?: Maybe<Scalars['Boolean']['output']>;
  notificationMatchingActivity?: Maybe<Scalars['Boolean']['output']>;
  notificationNewFriend?: Maybe<Scalars['Boolean']['output']>;
  notificationQuest?: Maybe<Scalars['Boolean']['output']>;
  notificationRoom?: Maybe<Scalars['Boolean']['output']>;
  pushDevicePermission?: Maybe<DeviceUserInfoPushDevicePermission>;
  userId: Scalars['Int']['output'];
};

export type DeviceUserInfoCondition = {
  deviceId?: InputMaybe<Scalars['String']['input']>;
  userId?: InputMaybe<Scalars['Int']['input']>;
};

/** Contacts permission of a device */
export type DeviceUserInfoContactsPermission =
  | 'AUTHORIZED'
  | 'DENIED'
  | 'LATER'
  | 'RESTRICTED'
  | 'UNDETERMINED';

/** Microphone permission of a device */
export type DeviceUserInfoMicPermission =
  | 'AUTHORIZED'
  | 'DENIED'
  | 'LATER'
  | 'RESTRICTED'
  | 'UNDETERMINED';

export type DeviceUserInfoPatch = {
  installedApps?: InputMaybe<Array<InputMaybe<Scalars['Int']['input']>>>;
  micPermission?: InputMaybe<DeviceUserInfoMicPermission>;
  notificationCommentLike?: InputMaybe<Scalars['Boolean']['input']>;
  notificationFriendOnline?: InputMaybe<Scalars['Boolean']['input']>;
  notificationFriendPing?: InputMaybe<Scalars['Boolean']['input']>;
  notificationMatchingActivity?: InputMaybe<Scalars['Boolean']['input']>;
  notificationNewFriend?: InputMaybe<Scalars['Boolean']['input']>;
  notificationQuest?: InputMaybe<Scalars['Boolean']['input']>;
  notificationRoom?: InputMaybe<Scalars['Boolean']['input']>;
  pushDevicePermission?: InputMaybe<DeviceUserInfoPushDevicePermission>;
  pushProvider?: InputMaybe<DeviceUserInfoPushProvider>;
  pushToken?: InputMaybe<Scalars['String']['input']>;
  pushVoipToken?: InputMaybe<Scalars['String']['input']>;
};

/** Notification permission of a device */
export type DeviceUserInfoPushDevicePermission =
  | 'AUTHORIZED'
  | 'DENIED'
  | 'LATER'
  | 'RESTRICTED'
  | 'UNDETERMINED';

/** Push service of a device */
export type DeviceUserInfoPushProvider =
  | 'APNS'
  | 'FCM';

export type DeviceUserInfosConnection = {
  nodes: Array<DeviceUserInfo>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type DeviceUserInfosOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type DevicesOrderBy =
  | 'DEVICE_ID_ASC'
  | 'DEVICE_ID_DESC'
  | 'NATURAL';

export type EmojisOrderBy =
  | 'NATURAL'
  | 'UNIFIED_ASC'
  | 'UNIFIED_DESC';

export type EnteringRoomInfo = {
  clientProtocolVersion?: Maybe<Scalars['Int']['output']>;
  gameId?: Maybe<Scalars['Int']['output']>;
  gameStatus?: Maybe<GameStatus>;
  gameVersionId?: Maybe<Scalars['Int']['output']>;
  sdkProtocolVersion?: Maybe<Scalars['Int']['output']>;
};

export type FeatureFlagsOrderBy =
  | 'NATURAL';

/** State of a friend suggestion */
export type FriendSuggestionStatus =
  | 'BLOCKED'
  | 'DISMISSED'
  | 'FRIEND_REQUESTED'
  | 'NEW'
  | 'REMOVED';

export type Game = {
  appId?: Maybe<Scalars['Int']['output']>;
  badge?: Maybe<Scalars['String']['output']>;
  commentCount?: Maybe<Scalars['Int']['output']>;
  description?: Maybe<Scalars['String']['output']>;
  favoritedAt?: Maybe<Scalars['Datetime']['output']>;
  gameDevs: GameDevsConnection;
  gameMetricAlltime?: Maybe<GameMetricAlltime>;
  id: Scalars['Int']['output'];
  latestVersion?: Maybe<GameVersion>;
  logoUrl?: Maybe<Scalars['String']['output']>;
  previewImgUrl?: Maybe<Scalars['String']['output']>;
  recentPlayers?: Maybe<GameRecentPlayers>;
  releasedAt?: Maybe<Scalars['Datetime']['output']>;
  shareLink?: Maybe<Scalars['String']['output']>;
  title: Scalars['String']['output'];
  type: GameType;
};


export type GameGameDevsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};

export type GameComment = {
  id: Scalars['Int']['output'];
  isGameDevComment?: Maybe<Scalars['Boolean']['output']>;
  isLiked?: Maybe<Scalars['Boolean']['output']>;
  likeCount?: Maybe<Scalars['Int']['output']>;
  originalText?: Maybe<Scalars['String']['output']>;
  text: Scalars['String']['output'];
  userProfileEditable?: Maybe<UserProfileEditable>;
};

export type GameCommentsConnection = {
  nodes: Array<GameComment>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type GameCommentsOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type GameDev = {
  gameId: Scalars['Int']['output'];
  userId: Scalars['Int']['output'];
  userProfileEditable?: Maybe<UserProfileEditable>;
};

/** State of that role */
export type GameDevStatus =
  | 'ACTIVE'
  | 'INACTIVE'
  | 'INVITED';

/** A person's role on a game */
export type GameDevType =
  | 'ADMIN'
  | 'DEV'
  | 'TESTER';

export type GameDevsConnection = {
  nodes: Array<GameDev>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type GameMetricAlltime = {
  favoritedCount?: Maybe<Scalars['Int']['output']>;
  gameId: Scalars['Int']['output'];
  plays?: Maybe<Scalars['Int']['output']>;
  shareCount?: Maybe<Scalars['Int']['output']>;
};

export type GameMetricAlltimesOrderBy =
  | 'GAME_ID_ASC'
  | 'GAME_ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type GameRecentPlayers = {
  gameId: Scalars['Int']['output'];
  totalCount?: Maybe<Scalars['Int']['output']>;
  users?: Maybe<Array<Maybe<UserProfileEditable>>>;
  usersAreFriends?: Maybe<Scalars['Boolean']['output']>;
};

/** State of a room's game */
export type GameStatus =
  | 'GAME_OVER'
  | 'PLAYING'
  | 'WAITING';

/** Kind of game */
export type GameType =
  | 'EXTERNAL'
  | 'MULTIPLAYER';

export type GameUsersOrderBy =
  | 'GAME_ID_ASC'
  | 'GAME_ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC'
  | 'USER_ID_ASC'
  | 'USER_ID_DESC';

export type GameVersion = {
  gameId: Scalars['Int']['output'];
  gameUrl?: Maybe<Scalars['String']['output']>;
  gameVersionId: Scalars['Int']['output'];
  landscape?: Maybe<Scalars['Boolean']['output']>;
  multiplayerMaxPlayers?: Maybe<Scalars['Int']['output']>;
  multiplayerMinPlayers?: Maybe<Scalars['Int']['output']>;
  status: GameVersionStatus;
};

/** State of a game version */
export type GameVersionStatus =
  | 'ACTIVE'
  | 'DRAFT'
  | 'INACTIVE'
  | 'IN_REVIEW'
  | 'UPLOADING';

export type GameVersionsOrderBy =
  | 'GAME_ID_ASC'
  | 'GAME_ID_DESC'
  | 'GAME_VERSION_ID_ASC'
  | 'GAME_VERSION_ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type GamesConnection = {
  nodes: Array<Game>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type GamesOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type Group = {
  appId?: Maybe<Scalars['Int']['output']>;
  createdAt: Scalars['Datetime']['output'];
  emoji?: Maybe<Scalars['String']['output']>;
  externalGroupCode?: Maybe<Scalars['String']['output']>;
  freeFormRestriction?: Maybe<Scalars['String']['output']>;
  groupMsgs: GroupMsgsConnection;
  groupUsers: GroupUsersConnection;
  id: Scalars['Int']['output'];
  name?: Maybe<Scalars['String']['output']>;
  shareLink?: Maybe<Scalars['String']['output']>;
  tag?: Maybe<Scalars['String']['output']>;
  type: GroupType;
  unseenMsgsCount?: Maybe<Scalars['Int']['output']>;
  userCount?: Maybe<Scalars['Int']['output']>;
  userUserFriends: UserUserFriendsConnection;
};


export type GroupGroupMsgsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  orderBy?: InputMaybe<GroupMsgsOrderBy>;
};


export type GroupGroupUsersArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  orderBy?: InputMaybe<GroupUsersOrderBy>;
};


export type GroupUserUserFriendsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  orderBy?: InputMaybe<UserUserFriendsOrderBy>;
};

export type GroupMsg = {
  cannedMsgId?: Maybe<Scalars['Int']['output']>;
  createdAt: Scalars['Datetime']['output'];
  groupId: Scalars['Int']['output'];
  groupInvite?: Maybe<Group>;
  groupMsgOrder: Scalars['Int']['output'];
  roomId?: Maybe<Scalars['Int']['output']>;
  systemAboutUserIds?: Maybe<Array<Maybe<Scalars['Int']['output']>>>;
  systemInfo?: Maybe<Scalars['JSON']['output']>;
  systemInitiatorUserId?: Maybe<Scalars['Int']['output']>;
  text?: Maybe<Scalars['String']['output']>;
  type: GroupMsgType;
  updatedAt?: Maybe<Scalars['Datetime']['output']>;
  userId?: Maybe<Scalars['Int']['output']>;
};

/** Why a message was blocked */
export type GroupMsgBlockedReason =
  | 'COMMUNITY_STANDARD'
  | 'PERSONAL_INFO';

/** Kind of group message, sent by a user or by the system */
export type GroupMsgType =
  | 'SYSTEM_ADDED_USERS'
  | 'SYSTEM_CHANGED_EMOJI'
  | 'SYSTEM_CHANGED_NAME'
  | 'SYSTEM_GAME_CHALLENGE_LINK_TAP'
  | 'SYSTEM_GAME_SCORE_OVERTAKE'
  | 'SYSTEM_JOINED_GROUP'
  | 'SYSTEM_LEFT_GROUP'
  | 'SYSTEM_VOICE_CHAT'
  | 'SYSTEM_VOICE_CHAT_COMPLETED'
  | 'SYSTEM_VOICE_CHAT_MISSED'
  | 'SYSTEM_VOICE_CHAT_RECEIVER_NO_MIC_PERMISSION'
  | 'SYSTEM_VOICE_CHAT_REJECTED'
  | 'USER_CANNED'
  | 'USER_FREE_FORM'
  | 'USER_GAME_CHALLENGE'
  | 'USER_GROUP_INVITE'
  | 'USER_HELLO_MSG';

export type GroupMsgsConnection = {
  nodes: Array<GroupMsg>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type GroupMsgsOrderBy =
  | 'GROUP_ID_ASC'
  | 'GROUP_ID_DESC'
  | 'GROUP_MSG_ORDER_ASC'
  | 'GROUP_MSG_ORDER_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

/** Kind of group */
export type GroupType =
  | 'EXTERNAL_APP'
  | 'FRIEND'
  | 'USER_CREATED';

export type GroupUser = {
  createdAt: Scalars['Datetime']['output'];
  groupId: Scalars['Int']['output'];
  onlineStatus?: Maybe<Scalars['String']['output']>;
  status: GroupUserStatus;
  userId: Scalars['Int']['output'];
  userProfileEditable?: Maybe<UserProfileEditable>;
};

export type GroupUserPatch = {
  seenMsgOrder?: InputMaybe<Scalars['Int']['input']>;
};

/** A member's state in a group */
export type GroupUserStatus =
  | 'ADMIN'
  | 'GONE_JOINED_OTHER_GROUP'
  | 'GONE_KICKED_BY_ADMIN'
  | 'GONE_LEFT'
  | 'MEMBER';

export type GroupUsersConnection = {
  nodes: Array<GroupUser>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type GroupUsersOrderBy =
  | 'GROUP_ID_ASC'
  | 'GROUP_ID_DESC'
  | 'NATURAL'
  | 'USER_ID_ASC'
  | 'USER_ID_DESC';

export type GroupsConnection = {
  nodes: Array<Group>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type GroupsOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type IntFilter = {
  in?: InputMaybe<Array<Scalars['Int']['input']>>;
};

/** Category of an interest */
export type InterestCategory =
  | 'ACTIVITIES'
  | 'CELEBRITIES'
  | 'FOOD'
  | 'GAMES'
  | 'MOVIES'
  | 'MUSIC'
  | 'TV_SHOWS';

export type InterestRequestInput = {
  category: InterestCategory;
  text: Scalars['String']['input'];
  userId: Scalars['Int']['input'];
};

export type InterestRequestsOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type Language = {
  englishName: Scalars['String']['output'];
  id: Scalars['Int']['output'];
};

export type LanguagesConnection = {
  nodes: Array<Language>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type LanguagesOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type MasterTableInfosOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type MatchingContext = {
  countryFlag?: Maybe<Scalars['String']['output']>;
  countryName?: Maybe<Scalars['String']['output']>;
  friendBoostCardOrder?: Maybe<Scalars['Int']['output']>;
  languageNames?: Maybe<Array<Maybe<Scalars['String']['output']>>>;
  regionName?: Maybe<Scalars['String']['output']>;
};

export type ModesOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

/** Purpose of a canned message */
export type MsgSubtype =
  | 'GREETING'
  | 'PLANNING'
  | 'RESPONSE';

/** Kind of canned message content */
export type MsgType =
  | 'EMOJI'
  | 'GIF'
  | 'STICKER'
  | 'TEXT';

export type Mutation = {
  createInterestRequest?: Maybe<CreateInterestRequestPayload>;
  createRoomConnectionUserEvent?: Maybe<CreateRoomConnectionUserEventPayload>;
  createRoomUserEvent?: Maybe<CreateRoomUserEventPayload>;
  createUserRating?: Maybe<CreateUserRatingPayload>;
  currentUserAcceptFriendRequest?: Maybe<CurrentUserAcceptFriendRequestPayload>;
  currentUserAddFriend?: Maybe<CurrentUserAddFriendPayload>;
  currentUserAddUserToRoom?: Maybe<CurrentUserAddUserToRoomPayload>;
  currentUserAddUsersToGroup?: Maybe<CurrentUserAddUsersToGroupPayload>;
  currentUserCancelMatching?: Maybe<CurrentUserCancelMatchingPayload>;
  currentUserClaimOnboardingReward?: Maybe<CurrentUserClaimOnboardingRewardPayload>;
  currentUserClaimQuestReward?: Maybe<CurrentUserClaimQuestRewardPayload>;
  currentUserCreateFriendRequest?: Maybe<CurrentUserCreateFriendRequestPayload>;
  currentUserCreateGameComment?: Maybe<CurrentUserCreateGameCommentPayload>;
  currentUserCreateGroup?: Maybe<CurrentUserCreateGroupPayload>;
  currentUserCreateRoomAndInvite?: Maybe<CurrentUserCreateRoomAndInvitePayload>;
  currentUserCreateRoomAndRing?: Maybe<CurrentUserCreateRoomAndRingPayload>;
  currentUserDeviceSignOut?: Maybe<CurrentUserDeviceSignOutPayload>;
  currentUserDeviceSignOutAndDeleteAccount?: Maybe<CurrentUserDeviceSignOutAndDeleteAccountPayload>;
  currentUserDismissFriendSuggestion?: Maybe<CurrentUserDismissFriendSuggestionPayload>;
  currentUserGrantGameTesterAccess?: Maybe<CurrentUserGrantGameTesterAccessPayload>;
  currentUserInviteGroupToRoom?: Maybe<CurrentUserInviteGroupToRoomPayload>;
  currentUserInviteRoommate?: Maybe<CurrentUserInviteRoommatePayload>;
  currentUserJoinGroup?: Maybe<CurrentUserJoinGroupPayload>;
  currentUserJoinRoom?: Maybe<CurrentUserJoinRoomPayload>;
  currentUserKickUserFromGroup?: Maybe<CurrentUserKickUserFromGroupPayload>;
  currentUserLeaveGroup?: Maybe<CurrentUserLeaveGroupPayload>;
  currentUserLikeGameComment?: Maybe<CurrentUserLikeGameCommentPayload>;
  currentUserPokeRoommate?: Maybe<CurrentUserPokeRoommatePayload>;
  currentUserPollServer?: Maybe<CurrentUserPollServerPayload>;
  currentUserPurchaseItem?: Maybe<CurrentUserPurchaseItemPayload>;
  currentUserPurchaseMatching?: Maybe<CurrentUserPurchaseMatchingPayload>;
  currentUserQueueLiveMatching?: Maybe<CurrentUserQueueLiveMatchingPayload>;
  currentUserRejectFriendRequest?: Maybe<CurrentUserRejectFriendRequestPayload>;
  currentUserRemoveFriendship?: Maybe<CurrentUserRemoveFriendshipPayload>;
  currentUserReportGameComment?: Maybe<CurrentUserReportGameCommentPayload>;
  currentUserReportUser?: Maybe<CurrentUserReportUserPayload>;
  currentUserResetOnboardingIfNeeded?: Maybe<CurrentUserResetOnboardingIfNeededPayload>;
  currentUserSendFriendMsg?: Maybe<CurrentUserSendFriendMsgPayload>;
  currentUserSendGroupInvites?: Maybe<CurrentUserSendGroupInvitesPayload>;
  currentUserSendNonFriendGroupMsg?: Maybe<CurrentUserSendNonFriendGroupMsgPayload>;
  currentUserSetGameFavorited?: Maybe<CurrentUserSetGameFavoritedPayload>;
  currentUserStartInvite3FriendsChallenge?: Maybe<CurrentUserStartInvite3FriendsChallengePayload>;
  currentUserTrackLinkShare?: Maybe<CurrentUserTrackLinkSharePayload>;
  currentUserUpdateFriendBoost?: Maybe<CurrentUserUpdateFriendBoostPayload>;
  currentUserUpdateGroupInfo?: Maybe<CurrentUserUpdateGroupInfoPayload>;
  currentUserUpdateUserLeaveRoom?: Maybe<CurrentUserUpdateUserLeaveRoomPayload>;
  currentUserUpdateUserUserFriend?: Maybe<CurrentUserUpdateUserUserFriendPayload>;
  currentUserViewedFriendSuggestion?: Maybe<CurrentUserViewedFriendSuggestionPayload>;
  currentUserViewedFriendSuggestionProfile?: Maybe<CurrentUserViewedFriendSuggestionProfilePayload>;
  updateDeviceByDeviceId?: Maybe<UpdateDevicePayload>;
  updateDeviceUserInfoByUserIdAndDeviceId?: Maybe<UpdateDeviceUserInfoPayload>;
  updateGroupUserByGroupIdAndUserId?: Maybe<UpdateGroupUserPayload>;
  updateUserPrivateEditableByUserId?: Maybe<UpdateUserPrivateEditablePayload>;
  updateUserProfileEditableByUserId?: Maybe<UpdateUserProfileEditablePayload>;
  updateUserUserFeedbackById?: Maybe<UpdateUserUserFeedbackPayload>;
  upsertUserUserFeedbackByRoomIdAndUserIdAndAboutUserId?: Maybe<UpsertUserUserFeedbackPayload>;
};


export type MutationCreateInterestRequestArgs = {
  input: CreateInterestRequestInput;
};


export type MutationCreateRoomConnectionUserEventArgs = {
  input: CreateRoomConnectionUserEventInput;
};


export type MutationCreateRoomUserEventArgs = {
  input: CreateRoomUserEventInput;
};


export type MutationCreateUserRatingArgs = {
  input: CreateUserRatingInput;
};


export type MutationCurrentUserAcceptFriendRequestArgs = {
  input: CurrentUserAcceptFriendRequestInput;
};


export type MutationCurrentUserAddFriendArgs = {
  input: CurrentUserAddFriendInput;
};


export type MutationCurrentUserAddUserToRoomArgs = {
  input: CurrentUserAddUserToRoomInput;
};


export type MutationCurrentUserAddUsersToGroupArgs = {
  input: CurrentUserAddUsersToGroupInput;
};


export type MutationCurrentUserCancelMatchingArgs = {
  input: CurrentUserCancelMatchingInput;
};


export type MutationCurrentUserClaimOnboardingRewardArgs = {
  input: CurrentUserClaimOnboardingRewardInput;
};


export type MutationCurrentUserClaimQuestRewardArgs = {
  input: CurrentUserClaimQuestRewardInput;
};


export type MutationCurrentUserCreateFriendRequestArgs = {
  input: CurrentUserCreateFriendRequestInput;
};


export type MutationCurrentUserCreateGameCommentArgs = {
  input: CurrentUserCreateGameCommentInput;
};


export type MutationCurrentUserCreateGroupArgs = {
  input: CurrentUserCreateGroupInput;
};


export type MutationCurrentUserCreateRoomAndInviteArgs = {
  input: CurrentUserCreateRoomAndInviteInput;
};


export type MutationCurrentUserCreateRoomAndRingArgs = {
  input: CurrentUserCreateRoomAndRingInput;
};


export type MutationCurrentUserDeviceSignOutArgs = {
  input: CurrentUserDeviceSignOutInput;
};


export type MutationCurrentUserDeviceSignOutAndDeleteAccountArgs = {
  input: CurrentUserDeviceSignOutAndDeleteAccountInput;
};


export type MutationCurrentUserDismissFriendSuggestionArgs = {
  input: CurrentUserDismissFriendSuggestionInput;
};


export type MutationCurrentUserGrantGameTesterAccessArgs = {
  input: CurrentUserGrantGameTesterAccessInput;
};


export type MutationCurrentUserInviteGroupToRoomArgs = {
  input: CurrentUserInviteGroupToRoomInput;
};


export type MutationCurrentUserInviteRoommateArgs = {
  input: CurrentUserInviteRoommateInput;
};


export type MutationCurrentUserJoinGroupArgs = {
  input: CurrentUserJoinGroupInput;
};


export type MutationCurrentUserJoinRoomArgs = {
  input: CurrentUserJoinRoomInput;
};


export type MutationCurrentUserKickUserFromGroupArgs = {
  input: CurrentUserKickUserFromGroupInput;
};


export type MutationCurrentUserLeaveGroupArgs = {
  input: CurrentUserLeaveGroupInput;
};


export type MutationCurrentUserLikeGameCommentArgs = {
  input: CurrentUserLikeGameCommentInput;
};


export type MutationCurrentUserPokeRoommateArgs = {
  input: CurrentUserPokeRoommateInput;
};


export type MutationCurrentUserPollServerArgs = {
  input: CurrentUserPollServerInput;
};


export type MutationCurrentUserPurchaseItemArgs = {
  input: CurrentUserPurchaseItemInput;
};


export type MutationCurrentUserPurchaseMatchingArgs = {
  input: CurrentUserPurchaseMatchingInput;
};


export type MutationCurrentUserQueueLiveMatchingArgs = {
  input: CurrentUserQueueLiveMatchingInput;
};


export type MutationCurrentUserRejectFriendRequestArgs = {
  input: CurrentUserRejectFriendRequestInput;
};


export type MutationCurrentUserRemoveFriendshipArgs = {
  input: CurrentUserRemoveFriendshipInput;
};


export type MutationCurrentUserReportGameCommentArgs = {
  input: CurrentUserReportGameCommentInput;
};


export type MutationCurrentUserReportUserArgs = {
  input: CurrentUserReportUserInput;
};


export type MutationCurrentUserResetOnboardingIfNeededArgs = {
  input: CurrentUserResetOnboardingIfNeededInput;
};


export type MutationCurrentUserSendFriendMsgArgs = {
  input: CurrentUserSendFriendMsgInput;
};


export type MutationCurrentUserSendGroupInvitesArgs = {
  input: CurrentUserSendGroupInvitesInput;
};


export type MutationCurrentUserSendNonFriendGroupMsgArgs = {
  input: CurrentUserSendNonFriendGroupMsgInput;
};


export type MutationCurrentUserSetGameFavoritedArgs = {
  input: CurrentUserSetGameFavoritedInput;
};


export type MutationCurrentUserStartInvite3FriendsChallengeArgs = {
  input: CurrentUserStartInvite3FriendsChallengeInput;
};


export type MutationCurrentUserTrackLinkShareArgs = {
  input: CurrentUserTrackLinkShareInput;
};


export type MutationCurrentUserUpdateFriendBoostArgs = {
  input: CurrentUserUpdateFriendBoostInput;
};


export type MutationCurrentUserUpdateGroupInfoArgs = {
  input: CurrentUserUpdateGroupInfoInput;
};


export type MutationCurrentUserUpdateUserLeaveRoomArgs = {
  input: CurrentUserUpdateUserLeaveRoomInput;
};


export type MutationCurrentUserUpdateUserUserFriendArgs = {
  input: CurrentUserUpdateUserUserFriendInput;
};


export type MutationCurrentUserViewedFriendSuggestionArgs = {
  input: CurrentUserViewedFriendSuggestionInput;
};


export type MutationCurrentUserViewedFriendSuggestionProfileArgs = {
  input: CurrentUserViewedFriendSuggestionProfileInput;
};


export type MutationUpdateDeviceByDeviceIdArgs = {
  input: UpdateDeviceByDeviceIdInput;
};


export type MutationUpdateDeviceUserInfoByUserIdAndDeviceIdArgs = {
  input: UpdateDeviceUserInfoByUserIdAndDeviceIdInput;
};


export type MutationUpdateGroupUserByGroupIdAndUserIdArgs = {
  input: UpdateGroupUserByGroupIdAndUserIdInput;
};


export type MutationUpdateUserPrivateEditableByUserIdArgs = {
  input: UpdateUserPrivateEditableByUserIdInput;
};


export type MutationUpdateUserProfileEditableByUserIdArgs = {
  input: UpdateUserProfileEditableByUserIdInput;
};


export type MutationUpdateUserUserFeedbackByIdArgs = {
  input: UpdateUserUserFeedbackByIdInput;
};


export type MutationUpsertUserUserFeedbackByRoomIdAndUserIdAndAboutUserIdArgs = {
  input: UpsertUserUserFeedbackByRoomIdAndUserIdAndAboutUserIdInput;
};

export type OnboardingAvatar = {
  avatar?: Maybe<Array<Maybe<Scalars['Int']['output']>>>;
  id: Scalars['Int']['output'];
};

export type OnboardingAvatarsConnection = {
  nodes: Array<OnboardingAvatar>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type PageInfo = {
  endCursor?: Maybe<Scalars['Cursor']['output']>;
  hasNextPage: Scalars['Boolean']['output'];
};

export type Query = {
  apps?: Maybe<AppsConnection>;
  avatarItems?: Maybe<AvatarItemsConnection>;
  cannedMsgs?: Maybe<CannedMsgsConnection>;
  currentUser?: Maybe<User>;
  currentUserAllGames?: Maybe<GamesConnection>;
  currentUserCountAlltimeConnectedRooms?: Maybe<AlltimeConnectedRooms>;
  currentUserCurationByKey?: Maybe<Curation>;
  currentUserCurations?: Maybe<CurationsConnection>;
  currentUserFriendSuggestions?: Maybe<UserUserFriendSuggestionsConnection>;
  currentUserFriends?: Maybe<UserUserFriendsConnection>;
  currentUserGroupByLinkKey?: Maybe<Group>;
  currentUserGroupmatesByGroupId?: Maybe<GroupUsersConnection>;
  currentUserGroupmatesInRoom?: Maybe<GroupUsersConnection>;
  currentUserGroups?: Maybe<GroupsConnection>;
  currentUserIsUserFriend?: Maybe<Scalars['Boolean']['output']>;
  currentUserJoinableRoom?: Maybe<CurrentUserJoinableRoomRecord>;
  currentUserMasterTableLatestUpdatedAt?: Maybe<Scalars['Datetime']['output']>;
  currentUserOnboardingAvatars?: Maybe<OnboardingAvatarsConnection>;
  currentUserOrderedGameComments?: Maybe<GameCommentsConnection>;
  currentUserOrderedLanguageList?: Maybe<LanguagesConnection>;
  currentUserQuests?: Maybe<QuestUsersConnection>;
  currentUserRecentlyActiveUserFriends?: Maybe<UserUserFriendsConnection>;
  currentUserRoom?: Maybe<Room>;
  currentUserRoomDetails?: Maybe<Room>;
  currentUserRoomHistory?: Maybe<RoomsConnection>;
  currentUserRoomIceServers?: Maybe<Scalars['JSON']['output']>;
  currentUserRoomSocketUrl?: Maybe<Scalars['String']['output']>;
  currentUserRoommates?: Maybe<RoomUserStatusesConnection>;
  currentUserSettingsSecondsBetweenChanges?: Maybe<SettingsSecondsBetweenChanges>;
  currentUserShowDialogAfterRoom?: Maybe<CurrentUserShowDialogAfterRoomRecord>;
  currentUserSystemTime: Scalars['Datetime']['output'];
  deviceUserInfos?: Maybe<DeviceUserInfosConnection>;
  gameById?: Maybe<Game>;
  gameCommentById?: Maybe<GameComment>;
  gameVersionByGameIdAndGameVersionId?: Maybe<GameVersion>;
  groupById?: Maybe<Group>;
  groupByTag?: Maybe<Group>;
  groupUserByGroupIdAndUserId?: Maybe<GroupUser>;
  userById?: Maybe<User>;
  userPrivateEditableByUserId?: Maybe<UserPrivateEditable>;
  userPrivateReadonlyByUserId?: Maybe<UserPrivateReadonly>;
  userProfileEditableByUserId?: Maybe<UserProfileEditable>;
  userProfileEditables?: Maybe<UserProfileEditablesConnection>;
  userRewards?: Maybe<UserRewardsConnection>;
  userUserFriendByUserIdAndAboutUserId?: Maybe<UserUserFriend>;
  userUserFriends?: Maybe<UserUserFriendsConnection>;
};


export type QueryAppsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  orderBy?: InputMaybe<AppsOrderBy>;
};


export type QueryAvatarItemsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  orderBy?: InputMaybe<AvatarItemsOrderBy>;
};


export type QueryCannedMsgsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  orderBy?: InputMaybe<CannedMsgsOrderBy>;
};


export type QueryCurrentUserAllGamesArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type QueryCurrentUserCurationByKeyArgs = {
  pKey: CurationKey;
};


export type QueryCurrentUserCurationsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  pIncludeRoomOnly?: InputMaybe<Scalars['Boolean']['input']>;
};


export type QueryCurrentUserFriendSuggestionsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  pAcceptedReasons?: InputMaybe<Array<Scalars['String']['input']>>;
};


export type QueryCurrentUserFriendsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type QueryCurrentUserGroupByLinkKeyArgs = {
  pLinkKey: Scalars['String']['input'];
};


export type QueryCurrentUserGroupmatesByGroupIdArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  pGroupId: Scalars['Int']['input'];
};


export type QueryCurrentUserGroupmatesInRoomArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  pGroupId: Scalars['Int']['input'];
};


export type QueryCurrentUserGroupsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type QueryCurrentUserIsUserFriendArgs = {
  pAboutUserId: Scalars['Int']['input'];
};


export type QueryCurrentUserJoinableRoomArgs = {
  pFriendId?: InputMaybe<Scalars['Int']['input']>;
  pLinkKey?: InputMaybe<Scalars['String']['input']>;
  pRoomId?: InputMaybe<Scalars['Int']['input']>;
};


export type QueryCurrentUserOnboardingAvatarsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type QueryCurrentUserOrderedGameCommentsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  pGameId: Scalars['Int']['input'];
};


export type QueryCurrentUserOrderedLanguageListArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type QueryCurrentUserQuestsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type QueryCurrentUserRecentlyActiveUserFriendsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type QueryCurrentUserRoomDetailsArgs = {
  pRoomId: Scalars['Int']['input'];
};


export type QueryCurrentUserRoomHistoryArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type QueryCurrentUserRoommatesArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  condition?: InputMaybe<RoomUserStatusCondition>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type QueryCurrentUserShowDialogAfterRoomArgs = {
  pRoomId: Scalars['Int']['input'];
};


export type QueryDeviceUserInfosArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  condition?: InputMaybe<DeviceUserInfoCondition>;
  first?: InputMaybe<Scalars['Int']['input']>;
  orderBy?: InputMaybe<DeviceUserInfosOrderBy>;
};


export type QueryGameByIdArgs = {
  id: Scalars['Int']['input'];
};


export type QueryGameCommentByIdArgs = {
  id: Scalars['Int']['input'];
};


export type QueryGameVersionByGameIdAndGameVersionIdArgs = {
  gameId: Scalars['Int']['input'];
  gameVersionId: Scalars['Int']['input'];
};


export type QueryGroupByIdArgs = {
  id: Scalars['Int']['input'];
};


export type QueryGroupByTagArgs = {
  tag: Scalars['String']['input'];
};


export type QueryGroupUserByGroupIdAndUserIdArgs = {
  groupId: Scalars['Int']['input'];
  userId: Scalars['Int']['input'];
};


export type QueryUserByIdArgs = {
  id: Scalars['Int']['input'];
};


export type QueryUserPrivateEditableByUserIdArgs = {
  userId: Scalars['Int']['input'];
};


export type QueryUserPrivateReadonlyByUserIdArgs = {
  userId: Scalars['Int']['input'];
};


export type QueryUserProfileEditableByUserIdArgs = {
  userId: Scalars['Int']['input'];
};


export type QueryUserProfileEditablesArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  filter?: InputMaybe<UserProfileEditableFilter>;
  first?: InputMaybe<Scalars['Int']['input']>;
  orderBy?: InputMaybe<UserProfileEditablesOrderBy>;
};


export type QueryUserRewardsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  orderBy?: InputMaybe<UserRewardsOrderBy>;
};


export type QueryUserUserFriendByUserIdAndAboutUserIdArgs = {
  aboutUserId: Scalars['Int']['input'];
  userId: Scalars['Int']['input'];
};


export type QueryUserUserFriendsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  condition?: InputMaybe<UserUserFriendCondition>;
  first?: InputMaybe<Scalars['Int']['input']>;
  orderBy?: InputMaybe<UserUserFriendsOrderBy>;
};

export type Quest = {
  backgroundImagePath?: Maybe<Scalars['String']['output']>;
  completedSubtitleTranslated?: Maybe<Scalars['String']['output']>;
  completedTitleTranslated?: Maybe<Scalars['String']['output']>;
  cta?: Maybe<QuestCta>;
  gemRewardAmount?: Maybe<Scalars['Int']['output']>;
  id: Scalars['Int']['output'];
  imagePath?: Maybe<Scalars['String']['output']>;
  subtitleTranslated?: Maybe<Scalars['String']['output']>;
  titleTranslated?: Maybe<Scalars['String']['output']>;
};

export type QuestCta = {
  gameId?: Maybe<Scalars['Int']['output']>;
  iconName?: Maybe<Scalars['String']['output']>;
  questId: Scalars['Int']['output'];
  type?: Maybe<QuestCtaActionType>;
};

/** Where a quest's call-to-action leads */
export type QuestCtaActionType =
  | 'OPEN_ADD_FRIEND'
  | 'OPEN_AVATAR_EDITOR'
  | 'OPEN_FRIENDS'
  | 'OPEN_GAME_DETAILS'
  | 'OPEN_HOME'
  | 'OPEN_PRIVATE_PROFILE'
  | 'OPEN_ROOMS_ALL'
  | 'OPEN_ROOMS_JOINED'
  | 'OPEN_ROOMS_MISSED'
  | 'OPEN_SETTINGS';

/** Kind of quest */
export type QuestType =
  | 'EVERGREEN'
  | 'ONE_TIME';

export type QuestUser = {
  expiredAt?: Maybe<Scalars['Datetime']['output']>;
  id: Scalars['Int']['output'];
  quest?: Maybe<Quest>;
  status: QuestUserStatus;
  updatedAt: Scalars['Datetime']['output'];
};

/** State of a user's quest */
export type QuestUserStatus =
  | 'ACTIVE'
  | 'CLAIMED'
  | 'EXPIRED'
  | 'READY_TO_CLAIM';

export type QuestUsersConnection = {
  nodes: Array<QuestUser>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type Room = {
  callKeepId?: Maybe<Scalars['Int']['output']>;
  callKeepUuid?: Maybe<Scalars['String']['output']>;
  createdAt: Scalars['Datetime']['output'];
  endedAt?: Maybe<Scalars['Datetime']['output']>;
  enteringRoomInfo?: Maybe<EnteringRoomInfo>;
  groups: GroupsConnection;
  id: Scalars['Int']['output'];
  invitedBy?: Maybe<User>;
  isRoomFull?: Maybe<Scalars['Boolean']['output']>;
  lockStatus?: Maybe<Scalars['String']['output']>;
  maxRoommateCount?: Maybe<Scalars['Int']['output']>;
  shareLink?: Maybe<Scalars['String']['output']>;
  type: RoomType;
  users: RoomUserStatusesConnection;
};


export type RoomGroupsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type RoomUsersArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};

export type RoomConnectionUserEventInput = {
  clientOccurredAt: Scalars['Datetime']['input'];
  connectionId: Scalars['Int']['input'];
  info?: InputMaybe<Scalars['JSON']['input']>;
  isModifyingConnection?: InputMaybe<Scalars['Boolean']['input']>;
  msg: Scalars['String']['input'];
  name: RoomConnectionUserEventName;
  userId: Scalars['Int']['input'];
};

/** Name of a roommate-connection event that the app reports to the server */
export type RoomConnectionUserEventName =
  | 'ALL_PEERS_ENDED'
  | 'PEER_CONNECTION_CONNECTED'
  | 'PEER_CONNECTION_DISCONNECTED'
  | 'RECEIVE_INCOMING_PEER_CONNECTION'
  | 'WENDLE_END_VOICE_CHAT'
  | 'WENDLE_MAKE_OUTGOING_CALL'
  | 'YEX_CALL_CONNECTED'
  | 'YEX_CALL_DISCONNECTED'
  | 'YEX_RECEIVE_INCOMING_CALL';

export type RoomConnectionUserEventsOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

/** Filter of rooms by whether they have ended */
export type RoomStatusFilter =
  | 'ALL'
  | 'ENDED'
  | 'NOT_ENDED';

/** Kind of room */
export type RoomType =
  | 'FRIEND'
  | 'MATCHING';

export type RoomUserEventInput = {
  clientOccurredAt: Scalars['Datetime']['input'];
  info?: InputMaybe<Scalars['JSON']['input']>;
  msg: Scalars['String']['input'];
  name: RoomUserEventName;
  roomId: Scalars['Int']['input'];
  userId: Scalars['Int']['input'];
};

/** Name of a room event that the app reports to the server */
export type RoomUserEventName =
  | 'PUSH_CONNECT_ROOM_SOCKET'
  | 'PUSH_RECEIVED_CHANGE_APP'
  | 'PUSH_RECEIVED_TEAM_LINK'
  | 'TRESSEL_CONNECTED'
  | 'TRESSEL_DISCONNECTED'
  | 'WENDLE_CLICK_DEEP_LINK'
  | 'WENDLE_CLICK_JOIN_TEAM_LINK_FOLLOWER'
  | 'WENDLE_CLICK_JOIN_TEAM_LINK_SETTER'
  | 'WENDLE_CLICK_PLAIN_DEEP_LINK'
  | 'WENDLE_CLICK_SETUP_TEAM_LINK'
  | 'WENDLE_END_VOICE_CHAT'
  | 'WENDLE_UPDATE_APP'
  | 'WENDLE_UPDATE_TEAM_LINK_CLIENT'
  | 'WENDLE_UPDATE_TEAM_LINK_EXISTING'
  | 'WENDLE_UPDATE_TEAM_LINK_FIRST'
  | 'WENDLE_USER_ANSWERED'
  | 'WENDLE_USER_DECLINED';

export type RoomUserEventsOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type RoomUserStatus = {
  duration?: Maybe<Scalars['Int']['output']>;
  id: Scalars['Int']['output'];
  status: RoomUserStatusStatus;
  user?: Maybe<User>;
  userId: Scalars['Int']['output'];
  userProfileEditable?: Maybe<UserProfileEditable>;
  userProfileReadonly?: Maybe<UserProfileReadonly>;
};

export type RoomUserStatusCondition = {
  userId?: InputMaybe<Scalars['Int']['input']>;
};

/** A user's status in a room */
export type RoomUserStatusStatus =
  | 'GONE_LEFT'
  | 'INVITED'
  | 'IN_ROOM';

export type RoomUserStatusesConnection = {
  nodes: Array<RoomUserStatus>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type RoomUserStatusesOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type RoomsConnection = {
  nodes: Array<Room>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type RoomsOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type SettingsSecondsBetweenChanges = {
  appInfo?: Maybe<Scalars['Int']['output']>;
  displayName?: Maybe<Scalars['Int']['output']>;
  language?: Maybe<Scalars['Int']['output']>;
};

export type UpdateDeviceByDeviceIdInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  deviceId: Scalars['String']['input'];
  patch: DevicePatch;
};

export type UpdateDevicePayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type UpdateDeviceUserInfoByUserIdAndDeviceIdInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  deviceId: Scalars['String']['input'];
  patch: DeviceUserInfoPatch;
  userId: Scalars['Int']['input'];
};

export type UpdateDeviceUserInfoPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  deviceUserInfo?: Maybe<DeviceUserInfo>;
  query?: Maybe<Query>;
};

export type UpdateGroupUserByGroupIdAndUserIdInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  groupId: Scalars['Int']['input'];
  patch: GroupUserPatch;
  userId: Scalars['Int']['input'];
};

export type UpdateGroupUserPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  group?: Maybe<Group>;
  query?: Maybe<Query>;
};

export type UpdateUserPrivateEditableByUserIdInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  patch: UserPrivateEditablePatch;
  userId: Scalars['Int']['input'];
};

export type UpdateUserPrivateEditablePayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
  userPrivateEditable?: Maybe<UserPrivateEditable>;
};

export type UpdateUserProfileEditableByUserIdInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  patch: UserProfileEditablePatch;
  userId: Scalars['Int']['input'];
};

export type UpdateUserProfileEditablePayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
  user?: Maybe<User>;
  userProfileEditable?: Maybe<UserProfileEditable>;
};

export type UpdateUserUserFeedbackByIdInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  id: Scalars['Int']['input'];
  patch: UserUserFeedbackPatch;
};

export type UpdateUserUserFeedbackPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
  userUserFeedback?: Maybe<UserUserFeedback>;
};

export type UpsertUserUserFeedbackByRoomIdAndUserIdAndAboutUserIdInput = {
  clientMutationId?: InputMaybe<Scalars['String']['input']>;
  patch: UserUserFeedbackPatch;
  userUserFeedback: UserUserFeedbackInput;
};

export type UpsertUserUserFeedbackPayload = {
  clientMutationId?: Maybe<Scalars['String']['output']>;
  query?: Maybe<Query>;
};

export type User = {
  createdAt: Scalars['Datetime']['output'];
  gamesDeveloped: GamesConnection;
  gamesMostPlayed: GamesConnection;
  gamesRecent: GamesConnection;
  id: Scalars['Int']['output'];
  userDev?: Maybe<UserDev>;
  userPrivateEditable?: Maybe<UserPrivateEditable>;
  userPrivateReadonly?: Maybe<UserPrivateReadonly>;
  userProfileEditable?: Maybe<UserProfileEditable>;
  userProfileReadonly?: Maybe<UserProfileReadonly>;
  userPurchases: UserPurchasesConnection;
  userRewards: UserRewardsConnection;
};


export type UserGamesDevelopedArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type UserGamesMostPlayedArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type UserGamesRecentArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};


export type UserUserPurchasesArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  orderBy?: InputMaybe<UserPurchasesOrderBy>;
};


export type UserUserRewardsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
  orderBy?: InputMaybe<UserRewardsOrderBy>;
};

export type UserDev = {
  badge?: Maybe<UserDevBadge>;
  userId: Scalars['Int']['output'];
};

/** Badge of a game developer */
export type UserDevBadge =
  | 'TOP_DEVELOPER';

export type UserDevsOrderBy =
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC'
  | 'USER_ID_ASC'
  | 'USER_ID_DESC';

export type UserPenaltiesOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

/** Reason of a penalty given to a user */
export type UserPenaltyReason =
  | 'ASKING_FOR_ACCOUNT_INFO'
  | 'INSULT'
  | 'OLD_UNSPECIFIED';

export type UserPollServerPayload = {
  boostLockedType?: Maybe<Scalars['String']['output']>;
  friendsLockedType?: Maybe<Scalars['String']['output']>;
  gamesLockedType?: Maybe<Scalars['String']['output']>;
  loginLockedType?: Maybe<Scalars['String']['output']>;
  matchingLockedType?: Maybe<Scalars['String']['output']>;
  matchingUnlockHours?: Maybe<Scalars['Int']['output']>;
  matchingUnlockMins?: Maybe<Scalars['Int']['output']>;
  nonMatchingUnlockHours?: Maybe<Scalars['Int']['output']>;
  nonMatchingUnlockMins?: Maybe<Scalars['Int']['output']>;
  onboardingLockedType?: Maybe<Scalars['String']['output']>;
  outdatedVersionType?: Maybe<Scalars['String']['output']>;
  settingsLockedType?: Maybe<Scalars['String']['output']>;
  shouldUpdateDeviceInfo?: Maybe<Scalars['Boolean']['output']>;
  shouldUpdatePushToken?: Maybe<Scalars['Boolean']['output']>;
};

export type UserPrivateEditable = {
  attemptedSendFriendLink?: Maybe<Scalars['Boolean']['output']>;
  finishedAvatarV2Onboarding?: Maybe<Scalars['Boolean']['output']>;
  friendBoost?: Maybe<UserPrivateEditableFriendBoost>;
  userId: Scalars['Int']['output'];
};

/** The friend-boost setting */
export type UserPrivateEditableFriendBoost =
  | 'OFF'
  | 'ON'
  | 'UNDETERMINED';

export type UserPrivateEditablePatch = {
  attemptedSendFriendLink?: InputMaybe<Scalars['Boolean']['input']>;
  finishedAvatarV2Onboarding?: InputMaybe<Scalars['Boolean']['input']>;
};

export type UserPrivateEditablesOrderBy =
  | 'NATURAL'
  | 'USER_ID_ASC'
  | 'USER_ID_DESC';

export type UserPrivateReadonliesOrderBy =
  | 'NATURAL'
  | 'USER_ID_ASC'
  | 'USER_ID_DESC';

export type UserPrivateReadonly = {
  avatarUpdatedAt?: Maybe<Scalars['Datetime']['output']>;
  displayNameUpdatedAt?: Maybe<Scalars['Datetime']['output']>;
  email?: Maybe<Scalars['String']['output']>;
  gems?: Maybe<Scalars['Int']['output']>;
  invite3FriendsChallengeLeftSeconds?: Maybe<Scalars['Int']['output']>;
  invite3FriendsChallengeStartedAt?: Maybe<Scalars['Datetime']['output']>;
  invite3FriendsChallengeUserCount?: Maybe<Scalars['Int']['output']>;
  onboardingAvatarSet?: Maybe<Scalars['Boolean']['output']>;
  phoneNumber?: Maybe<Scalars['String']['output']>;
  plioAffiliation?: Maybe<UserPrivateReadonlyPlioAffiliation>;
  privacyId?: Maybe<Scalars['String']['output']>;
  shareLink?: Maybe<Scalars['String']['output']>;
  useNewOnboarding?: Maybe<Scalars['Boolean']['output']>;
  userId: Scalars['Int']['output'];
  userTag?: Maybe<Scalars['String']['output']>;
};

/** The user's affiliation with the app's maker */
export type UserPrivateReadonlyPlioAffiliation =
  | 'EMPLOYEE'
  | 'TESTER'
  | 'USER';

export type UserProfileEditable = {
  aboutMe?: Maybe<Scalars['String']['output']>;
  avatar?: Maybe<Array<Maybe<Scalars['Int']['output']>>>;
  countryId?: Maybe<Scalars['Int']['output']>;
  displayName?: Maybe<Scalars['String']['output']>;
  interestIds?: Maybe<Array<Maybe<Scalars['Int']['output']>>>;
  isLanguageOnboardingCompleted?: Maybe<Scalars['Boolean']['output']>;
  primaryLanguageId?: Maybe<Scalars['Int']['output']>;
  secondaryLanguageId?: Maybe<Scalars['Int']['output']>;
  userId: Scalars['Int']['output'];
};

export type UserProfileEditableFilter = {
  userId?: InputMaybe<IntFilter>;
};

export type UserProfileEditablePatch = {
  aboutMe?: InputMaybe<Scalars['String']['input']>;
  avatar?: InputMaybe<Array<Scalars['Int']['input']>>;
  countryId?: InputMaybe<Scalars['Int']['input']>;
  displayName?: InputMaybe<Scalars['String']['input']>;
  interestIds?: InputMaybe<Array<Scalars['Int']['input']>>;
  isLanguageOnboardingCompleted?: InputMaybe<Scalars['Boolean']['input']>;
  primaryLanguageId?: InputMaybe<Scalars['Int']['input']>;
  secondaryLanguageId?: InputMaybe<Scalars['Int']['input']>;
};

export type UserProfileEditablesConnection = {
  nodes: Array<UserProfileEditable>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type UserProfileEditablesOrderBy =
  | 'NATURAL'
  | 'USER_ID_ASC'
  | 'USER_ID_DESC';

export type UserProfileReadonliesOrderBy =
  | 'NATURAL'
  | 'USER_ID_ASC'
  | 'USER_ID_DESC';

export type UserProfileReadonly = {
  friendshipStatus?: Maybe<UserUserFriendStatus>;
  isFeedbackPending?: Maybe<Scalars['Boolean']['output']>;
  isNewRoomUser?: Maybe<Scalars['Boolean']['output']>;
  userId: Scalars['Int']['output'];
};

/** A user's activity status */
export type UserProfileReadonlyStatus =
  | 'LOBBY'
  | 'MATCHING_IN_PROGRESS'
  | 'ROOM';

export type UserPurchase = {
  avatarItemId: Scalars['Int']['output'];
  id: Scalars['Int']['output'];
};

export type UserPurchasesConnection = {
  nodes: Array<UserPurchase>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type UserPurchasesOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type UserRating = {
  id: Scalars['Int']['output'];
};

/** Experience given in an app rating */
export type UserRatingExperience =
  | 'BAD'
  | 'COMMENT'
  | 'GOOD'
  | 'SKIPPED';

export type UserRatingInput = {
  comment?: InputMaybe<Scalars['String']['input']>;
  experience: UserRatingExperience;
  source: UserRatingSource;
  userId: Scalars['Int']['input'];
};

/** Where an app rating was asked */
export type UserRatingSource =
  | 'FEEDBACK'
  | 'GAME_HIGH_SCORE'
  | 'ROOM';

export type UserRatingsOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type UserReward = {
  associatedUserId?: Maybe<Scalars['Int']['output']>;
  createdAt: Scalars['Datetime']['output'];
  id: Scalars['Int']['output'];
  type: UserRewardType;
};

/** Kind of reward given to a user */
export type UserRewardType =
  | 'CHANGE_EXTERNAL_NAME'
  | 'DAILY_REWARDS'
  | 'FIRST_FRIEND'
  | 'INVITED_THREE_FRIENDS'
  | 'LINK_EXTERNAL_APP_ACCOUNT'
  | 'ONBOARDING_NOTIFICATION_SETTINGS'
  | 'ONBOARDING_SAVED_AVATAR'
  | 'ONBOARDING_SAVED_NAME'
  | 'QUEST'
  | 'SUPPORT';

export type UserRewardsConnection = {
  nodes: Array<UserReward>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type UserRewardsOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type UserUserFeedback = {
  comment?: Maybe<Scalars['String']['output']>;
  id: Scalars['Int']['output'];
};

/** Post-room experience with a roommate */
export type UserUserFeedbackExperience =
  | 'BAD'
  | 'GOOD'
  | 'REPORT'
  | 'SKIPPED'
  | 'TECHNICAL_ISSUE';

export type UserUserFeedbackInput = {
  aboutUserId: Scalars['Int']['input'];
  addFriend: Scalars['Boolean']['input'];
  experience: UserUserFeedbackExperience;
  roomId: Scalars['Int']['input'];
  userId: Scalars['Int']['input'];
};

export type UserUserFeedbackPatch = {
  addFriend?: InputMaybe<Scalars['Boolean']['input']>;
  comment?: InputMaybe<Scalars['String']['input']>;
  experience?: InputMaybe<UserUserFeedbackExperience>;
};

/** Reason of a report */
export type UserUserFeedbackReportReason =
  | 'ASKING_FOR_ACCOUNT_INFO'
  | 'CONTAINS_PRIVATE_INFO'
  | 'INSULT'
  | 'NOT_TALKING'
  | 'OFFENSIVE_NAME'
  | 'OLD_UNSPECIFIED'
  | 'OTHER'
  | 'SPAM';

/** What a feedback or report is about */
export type UserUserFeedbackType =
  | 'FRIEND'
  | 'GAME_COMMENT'
  | 'GROUP'
  | 'LIVE'
  | 'PUBLIC';

export type UserUserFeedbacksOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type UserUserFriend = {
  aboutUserId: Scalars['Int']['output'];
  becameFriendsAt?: Maybe<Scalars['Datetime']['output']>;
  group?: Maybe<Group>;
  groupId?: Maybe<Scalars['Int']['output']>;
  id: Scalars['Int']['output'];
  isNewFriend?: Maybe<Scalars['Boolean']['output']>;
  joinableRoom?: Maybe<Room>;
  latestInteractionAt: Scalars['Datetime']['output'];
  matchingApp?: Maybe<App>;
  matchingContext?: Maybe<MatchingContext>;
  onlineStatus: Scalars['String']['output'];
  requestGroup?: Maybe<Group>;
  status: UserUserFriendStatus;
  systemTime: Scalars['Datetime']['output'];
  type?: Maybe<UserUserFriendType>;
  userId: Scalars['Int']['output'];
  userProfileEditable: UserProfileEditable;
};

export type UserUserFriendCondition = {
  aboutUserId?: InputMaybe<Scalars['Int']['input']>;
  groupId?: InputMaybe<Scalars['Int']['input']>;
};

/** Kind of the latest interaction with a friend */
export type UserUserFriendLatestInteractionType =
  | 'FRIEND'
  | 'FRIEND_INCOMING'
  | 'FRIEND_OUTGOING'
  | 'GROUP_MSG_INCOMING'
  | 'GROUP_MSG_OUTGOING'
  | 'PING_INCOMING'
  | 'PING_OUTGOING'
  | 'VOICE'
  | 'VOICE_INCOMING'
  | 'VOICE_OUTGOING';

/** State of a friendship from the signed-in user's side */
export type UserUserFriendStatus =
  | 'FRIEND'
  | 'REMOVED'
  | 'REMOVED_INCOMING'
  | 'REQUEST_INITIATOR'
  | 'REQUEST_RECEIVER'
  | 'REQUEST_REJECTED'
  | 'UNACKNOWLEDGED';

export type UserUserFriendSuggestion = {
  aboutUser?: Maybe<User>;
  id: Scalars['Int']['output'];
  lastPlayedGame?: Maybe<Game>;
  lastViewedAt?: Maybe<Scalars['Datetime']['output']>;
  sharedFriendIds?: Maybe<Array<Maybe<Scalars['Int']['output']>>>;
  sharedFriends: UsersConnection;
  topReason?: Maybe<Scalars['String']['output']>;
};


export type UserUserFriendSuggestionSharedFriendsArgs = {
  after?: InputMaybe<Scalars['Cursor']['input']>;
  first?: InputMaybe<Scalars['Int']['input']>;
};

export type UserUserFriendSuggestionsConnection = {
  nodes: Array<UserUserFriendSuggestion>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

/** How a friendship or friend request came about */
export type UserUserFriendType =
  | 'BOOST'
  | 'LINK'
  | 'LIVE'
  | 'REQUEST_DURING_ROOM'
  | 'REQUEST_GAME_COMMENT'
  | 'REQUEST_GAME_DETAILS'
  | 'REQUEST_GROUP'
  | 'REQUEST_LEADERBOARD'
  | 'REQUEST_ROOM_HISTORY'
  | 'REQUEST_ROOM_LINK'
  | 'REQUEST_SUGGESTION_MUTUAL_FRIEND'
  | 'REQUEST_SUGGESTION_ROOM'
  | 'TAG';

export type UserUserFriendsConnection = {
  nodes: Array<UserUserFriend>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type UserUserFriendsOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type UsersConnection = {
  nodes: Array<User>;
  pageInfo: PageInfo;
  totalCount: Scalars['Int']['output'];
};

export type UsersOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

/** Kind of watchable media */
export type WatchableType =
  | 'GIF'
  | 'YOUTUBE';

export type WatchableUserInfosOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';

export type WatchablesOrderBy =
  | 'ID_ASC'
  | 'ID_DESC'
  | 'NATURAL'
  | 'PRIMARY_KEY_ASC'
  | 'PRIMARY_KEY_DESC';
