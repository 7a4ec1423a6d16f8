namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class GiftCodeTests
{
    [Fact]
    public void ACodeGivesOnceWhatItIsWorthAndAWrongOneCanBeMended()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        var candy = BagDataMgr.Instance.GetGoodsCount(1000);

        Type("LANTREN");
        game.Until(() => UIPopupTips.HasInstance);
        Assert.Equal("LANTREN", UIPopupCodeAward.Instance.InputField.Text);

        Type("LANTERN");
        game.Until(() => !UIPopupCodeAward.HasInstance);
        Assert.Equal(candy + 300, BagDataMgr.Instance.GetGoodsCount(1000));
        Assert.True(UIPopupAward.HasInstance);

        UIPopupTips.Hide();
        Type("LANTERN");
        game.Until(() => UIPopupTips.HasInstance);
        Assert.Equal(candy + 300, BagDataMgr.Instance.GetGoodsCount(1000));
    }

    static void Type(string code)
    {
        UIPopupCodeAward.OpenUI();
        UIPopupCodeAward.Instance.InputField.Text = code;
        UIPopupCodeAward.Instance.OnSecond();
    }
}
