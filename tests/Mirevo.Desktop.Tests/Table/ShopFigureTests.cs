namespace Mirevo.Desktop.Tests.Table;

[Collection(nameof(Game))]
public class ShopFigureTests
{
    const string Model = "Role/Templates/h001:h001";

    /// <summary>It comes when its card can be seen, jumps when it is dealt, and goes back to the board's figures as it was.</summary>
    [Fact]
    public void ACardHasItsFigureAsLongAsItWantsIt()
    {
        using var match = new ShownMatch();
        var card = new Node("card");
        card.SetActive(false);
        var shown = BattleShopRoleNodeManager.Get().AddBattleShopNode(Model, card);
        match.Run(.5f);
        Assert.Empty(card.Children);

        card.SetActive(true);
        match.Until(() => card.Children.Count == 1);
        var figure = card.Children[0];
        Assert.Equal(Layers.UI, figure.Layer);
        shown.PlayAnim();
        match.Run(.1f);
        Assert.Equal(BattleShopUINodeSystem.ShopBorn, figure.Get<Animator>()!.Present.Name);

        figure.DestroyNow();
        World.Default!.Get<BattleShopUINodeSystem>()!.checkRefresh = true;
        match.Until(() => card.Children.Count == 1 && card.Children[0] != figure);
        figure = card.Children[0];
        BattleShopRoleNodeManager.Get().RemoveBattleShopRole(shown);
        match.Run(.1f);
        Assert.False(shown.isCreate());
        Assert.Empty(card.Children);
        Assert.Equal(Layers.Default, figure.Layer);
        Assert.Empty(match.Complaints);
        card.DestroyNow();
    }

    /// <summary>
    /// What comes and goes needs the better programs. The other looks are there at every quality, and leave nothing behind.
    /// </summary>
    [Theory]
    [InlineData(RenderLevel.Low, "_alpha_UI _alpha _alpha ")]
    [InlineData(RenderLevel.High, "_alpha_UI _alpha _alpha_by_time ")]
    public void AFigureChangesItsLookAndGetsItBack(RenderLevel level, string looks)
    {
        using var match = new ShownMatch();
        RenderLevelManager.Instance.SetRenderLevel(level);
        var taken = PoolResProcessor.AllocateNode(Model);
        var figure = taken.node!;
        var body = figure.GetBelow<SkinRenderer>()!;
        var usual = body.SharedMaterial!.Shader.Name;

        var seen = new List<string>();
        foreach (var look in Enum.GetValues<UIBattleHelper.ShaderModelType>().OrderBy(look => look == UIBattleHelper.ShaderModelType.Scene))
        {
            UIBattleHelper.SetModelShader(figure, look, 0);
            seen.Add(body.SharedMaterial!.Shader.Name[usual.Length..]);
            Assert.Equal(look != UIBattleHelper.ShaderModelType.Scene, HasOwnLight(body));
        }
        Assert.Equal(looks, string.Join(' ', seen));
        taken.FreeSelf(true);
    }

    [Fact]
    public void AWindowCanShowThePieceOfAMatch()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        match.Run(.5f);
        var piece = UIBattleHelper.FindUIChessDataFromXY(2, 3);
        var figure = UIBattleHelper.GetHeroModelInUI(new ChessCardData(piece.CharacterInfo, piece.OwnerId, default))!;
        Assert.Equal((Layers.UI, true), (figure.Layer, HasOwnLight(figure.GetBelow<SkinRenderer>()!)));
        UIBattleHelper.SetModelShader(figure, UIBattleHelper.ShaderModelType.Scene, 0);
        SceneObjectPoolMgr.Recycle(figure);
        Assert.NotEqual(Vector3.Zero, UIBattleHelper.GetChessUIPosition(piece.sourceEntity));
        Assert.Equal(Vector3.Zero, UIBattleHelper.GetChessUIPosition(default));
    }

    static bool HasOwnLight(Renderer renderer)
    {
        var values = new PropertyBlock();
        renderer.GetBlock(values);
        return values.GetVector("_ProbeSky").W == 1;
    }
}
