namespace Mirevo.Desktop.Tests;

public partial class RoomTests
{
    /// <summary>What is left from before there were rooms. This list only gets shorter.</summary>
    const string Exceptions = """
        App/Connections/BattleConnector.Login.cs: BattleCreateInfo BattleEndState2 BattleState2 HallState SpectatorMgr
        App/Connections/BattleConnector.Statistics.cs: HallState
        App/Connections/BattleConnector.cs: BattleEndState2
        App/Connections/HallConnector.Login.cs: FunctionSkip PayManager UIHallRoleMergeSelect
        App/Connections/HallConnector.Notices.cs: CMatch TeamManager
        App/Connections/HallConnector.Reconnect.cs: UIPopupCandyTips UIPopupChessTips UIPopupPunishment
        App/Login/LoginState.Notices.cs: NoticeManager
        App/Login/LoginState.cs: ConfigManagerProcessor
        App/Login/Popups/UIPopupLoginNotice.cs: CommunityButtons NoticeManager
        App/Platform/Bridge/PlatformBridge.Back.cs: BattleLoadingState2 GuideManager
        App/Platform/Bridge/PlatformBridge.Payment.cs: PayManager ShopMgr
        App/Platform/Bridge/PlatformBridge.Rooms.cs: VoiceManager
        App/Platform/Bridge/PlatformBridge.WakeUp.cs: FriendsDataMgr PayManager TeamManager
        App/Platform/Launch/CommonPlatformManager.Notices.cs: TeamManager
        App/Platform/Launch/CommonPlatformManager.cs: ActivityManager TeamManager UIHallLevelUp
        App/Player/Own/SelfPlayerInfo.Country.cs: ActivityManager BagDataMgr
        App/Player/Own/SelfPlayerInfo.Login.cs: CMatch ChessUnlockInfo
        App/Player/Own/SelfPlayerInfo.Notices.cs: AwardConsumeHandler GuideMgr UIHallLuckyBag UIPopupAward
        App/Player/Own/SelfPlayerInfo.Requests.cs: BagDataMgr ModeMgr TournamentMgr TournamentUtility ePvpType
        App/Player/Records/PlayerGuildInfo.cs: GuildManager
        App/Player/Records/PlayerInfo.Filling.cs: GoodsDataChessPlayer
        App/Player/Records/PlayerInfo.Items.cs: ABHelper BagDataMgr GoodsData GoodsDataChessPlayer
        App/Player/Records/PlayerInfo.Level.cs: ModeMgr TeamManager
        App/Player/Records/PlayerInfo.Pass.cs: BattlePassportMgr
        App/Player/Records/PlayerInfo.Ranks.cs: CupDataMgr
        App/Player/Records/PlayerInfo.Status.cs: TeamManager WorkshopMgr
        App/Player/Records/PlayerInfoManager.cs: TeamManager
        App/Settings/GameSettings.Battle.cs: BattleConfig BattleParamType
        App/Settings/GameSettings.Social.cs: SpectatorMgr
        App/Settings/GameSettings.cs: VoiceManager
        App/Settings/Pages/UIHallAudioSet.cs: VoiceManager
        App/Settings/Pages/UIHallFrinedSet.cs: ChatMgr FriendsDataMgr SpectatorMgr
        App/Settings/Pages/UISettings.cs: HallSettingState HallState
        App/Sharing/ShareMgr.Rewards.cs: AwardConsumeHandler UIPopupAward
        App/Start/Boot.Managers.cs: PoolResProcessor
        App/Start/Boot.cs: BattleDebugPanel
        App/States/LogoutState.cs: CitySceneManager FunctionSkip PoolResProcessor SkinHelper SkinUtility UIPopupPhoneNumBind
        App/States/OnlineState.cs: BattleState2 HallState
        App/Update/CompatibleResUpdate.cs: BattleState2
        App/Update/ServerDataConfigMgr.Update.cs: ConfigManagerProcessor
        Config/Global/GlobalConfig.Channels.cs: UIAtlasManager
        Config/Tables/Manager/CfgDataMgr.RecommendData.cs: BattleChessCardResManager ChessCardData ChessCardRes IdentityData IdentityHelper RecommendBaseItem
        Config/Tables/Manager/CfgDataMgr.cs: ServerDataConfigMgr
        Config/Tables/ResHolder.cs: SelfPlayerInfo ServerDataConfigMgr
        Framework/Events/CEvent.cs: CGuild ChatMsgData GuildAttachTitleType PlayerInfo UIGuildListItemBase
        Framework/Meta/Attr/GroupAttribute.cs: Localization
        Framework/Meta/Attr/ShowNameAttribute.cs: Localization
        Render/Actors/ActorEffectBinder.cs: FXRoleShowConfig
        Render/Huds/HudDecValueAnim.cs: Mesh3DSprite
        UI/Widgets/Gates/UIUrlItem.cs: UIPopupLoginNotice
        UI/Widgets/Notches/UINotchAdjust.cs: GameSettings
        UI/Widgets/Notches/UINotchRootAdjust.cs: GameSettings
        UI/Widgets/Panels/UIAttach.cs: ActivityManager
        """;
}
