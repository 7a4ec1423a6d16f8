namespace Mirevo.Desktop.Tests.Table;

[Collection(nameof(Game))]
public sealed class MatchToolTests
{
    [Fact]
    public void APanelChangesTheMatchAndSaysWhatItCannotDo()
    {
        using var match = new ShownMatch();
        BattleDebugPanel.CreateDebugPanel();
        match.Run(.1f);
        var (player, gold) = (match.Player.playerCPPCore, match.Player.playerCPPCore.current_gold);

        Press("Debug_Gold", "50");
        match.Until(() => player.current_gold == gold + 50, seconds: 5);
        Press("Debug_Level", "7");
        match.Until(() => player.current_level == 7, seconds: 5);
        Press("Debug_Bench", "110012|110023");
        match.Until(() => match.Player.GetHandCardCount() == 2, seconds: 5);
        Press("Debug_Items", "6001");
        match.Until(() => match.Player.GetBagItemsCound() == 1, seconds: 5);
        Press("Debug_Round", "12");
        match.Until(() => BattleLogicHelper.Context.currentRound == 12);

        foreach (var (row, wrong) in ((string, string)[])[("Debug_Level", ""), ("Debug_Level", "abc"), ("Debug_Level", "1099511627776"),
            ("Debug_Bench", "110012|120011"), ("Debug_Match", "")])
        {
            UIPopupTips.Hide();
            var field = Press(row, wrong);
            Assert.True(UIPopupTips.HasInstance, $"{row} takes '{wrong}'.");
            Assert.NotEqual(Color.White, field.TextControl!.Color);
        }
        Assert.Equal((7, 2), (player.current_level, match.Player.GetHandCardCount()));
        ResUpdateMonitorTest.Open();
        DebugPanel.Instance!.Node.DestroyNow();
        Assert.IsType<BattleDebugPanel>(DebugPanel.Instance);
        DebugPanel.Instance.Node.DestroyNow();
        Assert.False(DebugPanel.HasInstance);

        const uint costume = 38613;
        TesterHelper.CreateChessSkinMan(costume)!.DestroyNow();
    }

    static InputField Press(string key, string value)
    {
        var row = DebugPanel.Instance!.Node.GetAllBelow<DebugDataSetElement>(includeInactive: true)
            .Single(row => row.Name == Localization.GetText(key));
        row.m_Input.Text = value;
        row.m_Button.OnClick.Invoke();
        return row.m_Input;
    }
}
