namespace Mirevo.Desktop.Tests;

public partial class RoomTests
{
    /// <summary>What is left from before there were rooms. This list only gets shorter.</summary>
    const string Exceptions = """
        App/Connections/BattleConnector.Login.cs: BattleCreateInfo BattleEndState2 BattleState2 HallState SpectatorMgr
        App/Connections/BattleConnector.Statistics.cs: HallState
        App/Connections/BattleConnector.cs: BattleEndState2
        App/Connections/HallConnector.Login.cs: PayManager UIHallRoleMergeSelect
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
        App/Sharing/ShareMgr.Rewards.cs: AwardConsumeHandler
        App/Start/Boot.Managers.cs: PoolResProcessor
        App/States/LogoutState.cs: CitySceneManager PoolResProcessor SkinHelper SkinUtility UIPopupPhoneNumBind
        App/States/OnlineState.cs: BattleState2 HallState
        App/Update/CompatibleResUpdate.cs: BattleState2
        App/Update/ServerDataConfigMgr.Update.cs: ConfigManagerProcessor
        Battle/Finish/UIBattlePlayerFinish.cs: PvpCombatSettlement PvpStatusManager
        Battle/Hud/Info/UIBattleInfoPanel.Social.cs: UIChat UIHallSocialPanel UIPopupWorldInvite
        Battle/Hud/Info/UIBattleInfoPanel.Views.cs: PvpStatusManager
        Battle/Hud/Info/UIBattleWorkshopGameRuleTips.cs: MapRuleView
        Battle/Hud/Players/UIBattlePlayerElement.Words.cs: UIBubble
        Battle/Loading/LoadingSamples.cs: MapSamples
        Battle/Loading/UIBattleLoading.cs: MapCover WorkshopMapDetailData WorkshopMgr
        Battle/PictureBook/LineUps/Choosers/UIPicRecommendShare.cs: UIChat UIHallSocialPanel
        Battle/Session/States/BattleState2.cs: HallState
        Config/Global/GlobalConfig.Channels.cs: UIAtlasManager
        Config/Tables/Manager/CfgDataMgr.RecommendData.cs: BattleChessCardResManager ChessCardData ChessCardRes IdentityData IdentityHelper RecommendBaseItem
        Config/Tables/Manager/CfgDataMgr.cs: ServerDataConfigMgr
        Config/Tables/ResHolder.cs: SelfPlayerInfo ServerDataConfigMgr
        Economy/Access/GoodsLinks.Previews.cs: ShowHeroCardItemData
        Economy/Activities/SignIn/CSignIn.Almanac.cs: ModeMgr
        Economy/Activities/UIHallActivity.cs: UIToolBar
        Economy/Awards/AwardFullScreenShowPanel.cs: CRoleObjectAward CityRoleCamera
        Economy/Awards/AwardSamples.cs: UIToolBar
        Economy/Awards/ConditionTexts.cs: EquipmentRes IdentityHelper IdentityRes
        Economy/Awards/GoodsShow.Effects.cs: Point UIBattleHelper
        Economy/Awards/GoodsShow.cs: CRoleObjectEquip CityRoleCamera UIBubble
        Economy/Awards/OpenBox/UIPopupCommonOpenBox.cs: HallState
        Economy/Awards/UIPopupAward.cs: BattleLoadingState2
        Economy/Awards/UIPopupAwardFly.cs: UIToolBar
        Economy/Bag/Goods/GoodsDataChessPieces.cs: SkinHelper
        Economy/Bag/UIBagPropsInfo.cs: UIHallWorkshop
        Economy/Collection/ChessCardResManager.New.cs: ChessCardRes
        Economy/Collection/ChessCardResManager.cs: BattleChessCardResManager BattleLogicHelper ChessCardRes ChessProperty CommonHelper
        Economy/Collection/ChessSkinManager.cs: CommonHelper
        Economy/Collection/UIHallInventory.cs: UIHallPicBook2 UIToolBar
        Economy/Collection/UIInventoryDropButton.cs: UIBubble
        Economy/Mall/BoardPage.cs: CityRoleCamera CitySceneManager UIBattleAreaSwitch UIHead
        Economy/Mall/MallPage.cs: UIToolBar
        Economy/Mall/UIHallMall.cs: UIToolBar
        Render/Actors/ActorEffectBinder.cs: FXRoleShowConfig
        Render/Huds/HudDecValueAnim.cs: Mesh3DSprite
        Social/Chat/ChatMgr.cs: HallState
        Social/Chat/MarqueeQueue.cs: HallMainState
        Social/Chat/UIMarquee.cs: GuideManager
        Social/Friends/FriendsDataMgr.cs: BattleLogicHelper
        Social/Guild/Own/UIHallGuildMain.cs: UIHallSocialPanel
        Social/Guild/Popups/UIGuildRecruit.cs: UIChat
        Social/Mail/UIEmail.cs: UIToolBar
        Social/Voice/UINVoice.cs: TeamManager
        Social/Voice/UINVoiceTipsSpeaking.cs: ChessPlayerBridge
        Social/Voice/VoiceManager.Rooms.cs: BattleCreateInfo TeamManager
        Social/Voice/VoiceManager.cs: BattleLogicHelper TeamManager
        UI/Dialogs/UIPopupRules.cs: UIUrlItem
        UI/Widgets/Panels/UIAttach.cs: ActivityManager
        """;
}
