namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class GoodsPictureTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>Hats and tools reach far. In a picture that is too small for them they would end at a straight edge.</summary>
    [Theory]
    [InlineData("Bag/UIHallBag")]
    [InlineData("BattlePassport/UIBPBuyLVPanel")]
    [InlineData("MainPlayer/UIHallPlayerDetails")]
    [InlineData("Ranking/UIHallMvpRankView")]
    [InlineData("Share/UIHallShare")]
    public void AvatarsStandWholeInTheirPictures(string window)
    {
        const float Edge = 2;
        var template = EngineResLoader.LoadAsset("UI/Templates/Hall/" + window)!.GetBelow<GoodsShow>(includeInactive: true)!;
        var show = template.Node.Copy(UIHallMain.Instance.Node).Get<GoodsShow>()!;
        show.IsCalm = true; // entrances may begin outside
        foreach (var avatar in BagDataMgr.Instance.GetChessPlayerShowDatas(bMust: false))
        {
            show.ShowAvatar(avatar);
            _lobby.Run(.2f);
            var camera = CityRoleCamera.Instance.GetCameraByName(show.Plate.Replace("_Plate", ""))!;
            var size = camera.PixelSize;
            foreach (var body in CityRoleCamera.Instance.GetCameraTransform(show.Plate).GetAllBelow<SkinRenderer>())
                for (var i = 0; i < body.SharedMesh!.VertexCount; i++)
                {
                    var bone = (int)body.SharedMesh.Bones[i];
                    var point = camera.WorldToScreen(
                        Vector3.Transform(body.SharedMesh.Positions[i], body.SharedMesh.BindPoses[bone] * body.Bones[bone].Matrix));
                    Assert.True(point.X > Edge && point.X < size.X - Edge && point.Y > Edge && point.Y < size.Y - Edge,
                        $"{avatar.Name} is cut off at {point} of {size}.");
                }
        }
    }
}
