namespace Mirevo.Desktop.Tests;

public partial class RoomTests
{
    /// <summary>What is left from before there were rooms. This list only gets shorter.</summary>
    const string Exceptions = """
        Economy/Awards/AwardFullScreenShowPanel.cs: CRoleObjectAward CityRoleCamera
        Economy/Awards/GoodsShow.Effects.cs: Point UIBattleHelper
        Economy/Awards/GoodsShow.cs: CRoleObjectEquip CityRoleCamera
        Economy/Bag/Goods/GoodsDataChessPieces.cs: SkinHelper
        Economy/Mall/BoardPage.cs: CityRoleCamera CitySceneManager UIBattleAreaSwitch UIHead
        Render/Actors/ActorEffectBinder.cs: FXRoleShowConfig
        """;
}
