namespace Mirevo.Desktop.Tests;

public partial class RoomTests
{
    /// <summary>What is left from before there were rooms. This list only gets shorter.</summary>
    const string Exceptions = """
        App/Login/LoginState.cs: ConfigManagerProcessor
        App/Update/ServerDataConfigMgr.Update.cs: ConfigManagerProcessor
        Config/Global/GlobalConfig.Channels.cs: UIAtlasManager
        Config/Tables/Manager/CfgDataMgr.RecommendData.cs: BattleChessCardResManager ChessCardData ChessCardRes IdentityData IdentityHelper RecommendBaseItem
        Config/Tables/Manager/CfgDataMgr.cs: ServerDataConfigMgr
        Config/Tables/ResHolder.cs: SelfPlayerInfo ServerDataConfigMgr
        Economy/Awards/AwardFullScreenShowPanel.cs: CRoleObjectAward CityRoleCamera
        Economy/Awards/ConditionTexts.cs: EquipmentRes IdentityHelper IdentityRes
        Economy/Awards/GoodsShow.Effects.cs: Point UIBattleHelper
        Economy/Awards/GoodsShow.cs: CRoleObjectEquip CityRoleCamera
        Economy/Bag/Goods/GoodsDataChessPieces.cs: SkinHelper
        Economy/Collection/ChessCardResManager.New.cs: ChessCardRes
        Economy/Collection/ChessCardResManager.cs: BattleChessCardResManager BattleLogicHelper ChessCardRes ChessProperty CommonHelper
        Economy/Mall/BoardPage.cs: CityRoleCamera CitySceneManager UIBattleAreaSwitch UIHead
        Render/Actors/ActorEffectBinder.cs: FXRoleShowConfig
        """;
}
