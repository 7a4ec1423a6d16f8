namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class ModeUnlockTests
{
    [Fact]
    public void NewModesAreAnnouncedOneByOneAndFlyToTheirPlace()
    {
        using var lobby = new LobbyGame();
        lobby.Run(5);
        var place = lobby.Find("UICityStartChess").Get<UILink>()!.Get("UnlockModeEffect")!;
        ModeMgr.Instance.UnlockMode.AddRange([PVPMODE.Melee, PVPMODE.TeamBattle]);
        UIPopupModeUnlock.ShowUI();
        lobby.Run(1);
        Assert.Equal([PVPMODE.TeamBattle], ModeMgr.Instance.UnlockMode);
        BackKey.Pressed.Invoke();
        Assert.Empty(ModeMgr.Instance.UnlockMode);
        Assert.False(place.ActiveSelf);
        Press();
        Assert.True(place.ActiveSelf);
        Press(); // changes nothing on the way
        Assert.True(UIPopupModeUnlock.HasInstance);
        lobby.Run(1);
        Assert.False(UIPopupModeUnlock.HasInstance);
        Assert.Empty(lobby.Content.Complaints);

        void Press() => lobby.Content.Click(UIPopupModeUnlock.Instance.Get<UILink>()!.Get("Bg")!);
    }

    /// <summary>They have a button of their own, and nothing among the modes is new.</summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void CustomRoomsAloneDoNotMakeTheModesGlow(uint level, bool glows)
    {
        using var lobby = new LobbyGame();
        lobby.Run(5);
        SelfPlayerInfo.NotifyLevelChange(level);
        UIPopupModeUnlock.ShowUI();
        while (ModeMgr.Instance.UnlockMode.Count > 0)
            BackKey.Pressed.Invoke();
        BackKey.Pressed.Invoke();
        Assert.Equal(glows, lobby.Find("UICityStartChess").Get<UILink>()!.Get("UnlockModeEffect")!.ActiveSelf);
    }

    [Fact]
    public void LevelOpensItsModes()
    {
        using var lobby = new LobbyGame();
        var opened = CfgDataMgr.Instance.GetModesByLevel(3);
        Assert.NotEmpty(opened);
        SelfPlayerInfo.NotifyLevelChange(3);
        SelfPlayerInfo.NotifyLevelChange(1);
        Assert.Equal(opened, ModeMgr.Instance.UnlockMode);
        Assert.Equal(opened, ModeMgr.Instance.ModeViewUnlockMode);
    }
}
