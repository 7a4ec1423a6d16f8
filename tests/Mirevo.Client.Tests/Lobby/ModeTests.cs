namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class ModeTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    static ModeMgr Modes => ModeMgr.Instance;

    public void Dispose() => _lobby.Dispose();

    /// <summary>The first click counts, and the start button forgets the map.</summary>
    [Fact]
    public void AModeTakesThePlaceOfAMap()
    {
        WorkshopMgr.Instance.SetCurWorshopMap(101, 1);
        Assert.Equal(ePvpType.Workshop, Modes.CurrentPvpType);
        Modes.SetCurrentMode(PVPMODE.CombatTraining);
        Assert.Equal((PVPMODE.CombatTraining, ePvpType.GameBase, 0),
            (Modes.CurrentMode, Modes.CurrentPvpType, WorkshopMgr.Instance.CurMapId));
    }

    [Theory]
    [InlineData(PVPMODE.CombatTraining, 1, PVPMODE.CombatTraining)]
    [InlineData(PVPMODE.TeamBattle, 1, PVPMODE.Mirevo)] // its level is gone
    [InlineData(PVPMODE.MirevoRank, 9, PVPMODE.Mirevo)] // between seasons
    [InlineData(PVPMODE.Custom, 9, PVPMODE.NewPlayer)] // no room any more, so it is what was chosen before
    public void AModeThatCantBePlayedIsReplaced(PVPMODE chosen, uint level, PVPMODE played)
    {
        (SelfPlayerInfo.PlayerInfo.Level, SelfPlayerInfo.PlayerInfo.season.CurRankSeason) = (level, 0);
        Modes.SetCurrentMode(PVPMODE.NewPlayer);
        Modes.SetCurrentMode(chosen);
        Modes.UpdateCurrentMode();
        Assert.Equal(played, Modes.CurrentMode);
    }

    [Theory]
    [InlineData(3 * 86400 + 5, "3d")]
    [InlineData(5400, "1h")]
    [InlineData(1830, "30m")]
    [InlineData(-5, "0s")]
    public void MeleeTellsHowLongItLasts(long left, string text)
    {
        var melee = new CSDTMelee { MeleeEndTime = Util.GetSvrUtcTime() + left };
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfRefreshMelee, new CSNtfRefreshMelee { Melee = melee });
        Assert.Equal(text, Modes.GetTimeStr());
    }

    /// <summary>Rooms have its rules as maps instead.</summary>
    [Fact]
    public void TheMeleeHasAWayOfItsOwn()
    {
        var now = Util.GetSvrUtcTime();
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfRefreshMelee,
            new CSNtfRefreshMelee { Melee = new() { MeleeBeginTime = now - 60, MeleeEndTime = now + 3600 } });
        SelfPlayerInfo.PlayerInfo.Level = 3;
        UIHallSelectMode.OpenUI();
        _lobby.Run(2);
        var way = Scenes.Roots.SelectMany(root => root.GetAllBelow<UISelectModeMeleeItem>()).Single();
        way.OnClick();
        Assert.False(UIPopupTaskMode.HasInstance); // from level 4
        SelfPlayerInfo.PlayerInfo.Level = 4;
        _lobby.Run(1.1f);
        Assert.Equal((true, false), (way.RedPoint.ActiveSelf, way.Lock.ActiveSelf));
        way.OnClick();
        _lobby.Run(1);
        Assert.Equal((true, false), (UIPopupTaskMode.HasInstance, way.RedPoint.ActiveSelf));
        UIPopupTaskMode.Instance.Begin();
        _lobby.Run(2);
        Assert.Equal((false, false), (UIPopupTaskMode.HasInstance, HallModeSelectState.IsInstanceActive));

        UIHallSelectMode.OpenUI(new SelectModeContext { SettingData = new() });
        _lobby.Run(2);
        Assert.DoesNotContain(Scenes.Roots.SelectMany(root => root.GetAllBelow<UISelectModeMeleeItem>()), other => other.Node.ActiveInTree);
    }

    /// <summary>Else a player who goes back believes to have chosen it.</summary>
    [Fact]
    public void ACardsOtherModeIsNotMarkedAsChosen()
    {
        SelfPlayerInfo.PlayerInfo.Level = 9;
        Modes.SetCurrentMode(PVPMODE.Mirevo);
        UIHallSelectMode.OpenUI();
        _lobby.Run(2);
        var card = Scenes.Roots.SelectMany(root => root.GetAllBelow<UISelectModeGameItem>())
            .First(card => card.IsContainsMode(PVPMODE.Mirevo));
        Assert.True(card.SelectionIcon.ActiveSelf);
        Look("Team");
        Assert.False(card.SelectionIcon.ActiveSelf);
        Look("Solo");
        Assert.True(card.SelectionIcon.ActiveSelf);

        void Look(string form)
        {
            _lobby.Content.Click(card.Node.GetAllBelow<Text>().First(text => text.Content == form));
            _lobby.Run(1);
        }
    }

    /// <summary>Nobody knows yet what it offers. Whoever has chosen it finds it again.</summary>
    [Fact]
    public void ACardAtTheEdgeIsPulledInBeforeItCanBeChosen()
    {
        SelfPlayerInfo.PlayerInfo.Level = 9;
        Modes.SetCurrentMode(PVPMODE.Mirevo);
        var last = Open();
        last.OnClickMode();
        _lobby.Run(2);
        Assert.Equal((true, PVPMODE.Mirevo), (HallModeSelectState.IsInstanceActive, Modes.CurrentMode));
        last.OnClickMode();
        _lobby.Run(1);
        Assert.Equal((false, PVPMODE.NewPlayerGuide), (HallModeSelectState.IsInstanceActive, Modes.CurrentMode));
        last = Open();
        Assert.False(last.Node.GetAbove<UISelectModeGame>()!.Reveal(last.RectNode));

        UISelectModeGameItem Open()
        {
            UIHallSelectMode.OpenUI();
            _lobby.Run(2);
            return Scenes.Roots.SelectMany(root => root.GetAllBelow<UISelectModeGameItem>()).Last();
        }
    }

    [Fact]
    public void CardsHaveTheirRulesOnTheBack()
    {
        SelfPlayerInfo.PlayerInfo.Level = 9;
        UIHallSelectMode.OpenUI();
        _lobby.Run(2);
        var card = Scenes.Roots.SelectMany(root => root.GetAllBelow<UISelectModeGameItem>())
            .First(card => card.IsContainsMode(PVPMODE.Mirevo));
        _lobby.Content.Click(card.BtnTips);
        _lobby.Run(1);
        Assert.StartsWith("1. Eight players", card.TxtRuleModeDes.Content);
        Assert.True(card.PnlCountent2.ActiveInTree);
        Assert.Empty(_lobby.Content.Complaints);
    }
}
