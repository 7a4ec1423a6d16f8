namespace Mirevo.Client.Tests.Lobby;

/// <summary>Which windows close when the player moves on.</summary>
[Collection(nameof(Game))]
public class StayTests
{
    [Fact]
    public void EachMoveClosesWhatBelongsToThePlaceLeft()
    {
        using var lobby = new LobbyGame();
        UIPopupProvince.ShowPopup();
        UIPopupCommunity.ShowPopup();
        UIPopupTips.Show("Connected");

        HallSettingState.Enter();
        lobby.Run(2);
        Assert.Equal((false, true, true), (UIPopupProvince.HasInstance, UIPopupCommunity.HasInstance, UIToolBar.HasInstance));

        ChatMgr.Instance.IsShowMarquee = true;
        UIPopupTips.Show("Match found");
        var whenLeft = (Windows: true, Backdrop: false);
        void Look() => whenLeft = (UIToolBar.HasInstance, CitySceneManager.HasInstance);
        HallState.Left.Add(Look);
        HallState.Instance.LeaveNow();
        HallState.Left.Remove(Look);
        Assert.Equal((false, true), whenLeft);
        Assert.Equal((false, false, true), (UIPopupCommunity.HasInstance, UIToolBar.HasInstance, UIPopupTips.HasInstance));
        Assert.Equal((false, false), (ChatMgr.Instance.IsShowMarquee, CitySceneManager.HasInstance));
    }

    [Fact]
    public void TheToolBarIsThatOfTheWindowOnScreen()
    {
        using var lobby = new LobbyGame();
        lobby.Run(1);
        Assert.Equal((true, true), Shown());
        UIEmail.ShowUI(null);
        Assert.Equal((true, false), Shown());
        UIHallInventory.ShowUI(null);
        UIEmail.IsVisable = false; // the next window was there first
        Assert.Equal((true, true), Shown());
        UIHallInventory.IsVisable = false;
        Assert.Equal((false, false), Shown());

        static (bool Money, bool Pages) Shown() => (UIToolBar.Instance.GetAwardFlyEndTransform(ITEMTYPE.Money)!.ActiveInTree,
            UIToolBar.Instance.Node.GetBelow<UIToolBarMenuItem>() != null);
    }

    [Fact]
    public void APopupCoversWhatLiesBelowIt()
    {
        using var lobby = new LobbyGame();
        UIPopupCommunity.ShowPopup();
        Assert.Equal((true, false), (UIMenuManager.IsCovered(UIHallMain.Instance), UIMenuManager.IsCovered(UIPopupCommunity.Instance)));
        UIPopupCommunity.DestroyInstance();
        Assert.False(UIMenuManager.IsCovered(UIHallMain.Instance));
    }

    /// <summary>A window may need another one until its own end.</summary>
    [Fact]
    public void WindowsCloseInTheOrderTheyAskFor()
    {
        using var lobby = new LobbyGame();
        UIHead.ShowPopup();
        UIPopupCommunity.ShowPopup();
        UIHallBag.ShowPopup();
        List<string> closed = [];
        UIHead.Instance.Node.Add<Closing>().Told = () => closed.Add("heads");
        UIHallBag.Instance.Node.Add<Closing>().Told = () => closed.Add("bag");
        UIToolBar.Instance.Node.Add<Closing>().Told = () => closed.Add("toolbar");
        UIHallMain.Instance.Node.Add<Closing>().Told = () => closed.Add("main");
        UIPopupCommunity.Instance.Node.Add<Closing>().Told = () => closed.Add("popup");

        UIMenuManager.Close(Stay.Lobby);
        Assert.Equal(["popup", "toolbar", "main", "heads", "bag"], closed);
    }
}
