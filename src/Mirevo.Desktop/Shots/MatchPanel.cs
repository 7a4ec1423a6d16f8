using System.Text;

namespace Mirevo.Desktop;

/// <summary>Tells how the match goes, and lets one hurry it.</summary>
sealed class MatchPanel : Component
{
    const int Height = 31000;
    const float Interval = .25f;
    const int Gold = 50, Level = 7, FirstItem = 6001, Items = 8;

    readonly StringBuilder _lines = new();
    Text _text = null!;
    double _written = double.MinValue;

    /// <summary>The clocks stop as soon as there is something to buy.</summary>
    public bool Waits { get; set; }

    protected override void HookWake()
    {
        var canvas = new RectNode("canvas", Node) { Layer = Layers.UI }.Add<Canvas>();
        (canvas.Mode, canvas.SortOrder) = (CanvasMode.Overlay, Height);
        var board = new RectNode("board", canvas.Node) { Layer = Layers.UI, AnchorMin = new(0, 1), AnchorMax = new(0, 1), Pivot = new(0, 1),
            SizeDelta = new(330, 200), AnchoredPosition = new(8, -64) };
        board.Add<Image>().Color = new Color(0, 0, 0, .6f);
        var label = new RectNode("text", board) { Layer = Layers.UI };
        label.Fill(8, 4, 8, 4);
        _text = label.Add<Text>();
        (_text.FontSize, _text.RichText, _text.Wrap) = (14, false, false);
    }

    protected override void HookUpdate()
    {
        if (BattleLogicHelper.Context is not { swigCPtr: not 0 } match)
            return;
        if (Waits && match.currentPhase == ERoundPhase.RP_BUILD_FORMATION)
        {
            BattleLogicHelper.IsPause = true;
            Waits = !BattleLogicHelper.IsPause;
        }
        if (Input.WasPressed(KeyCode.F5))
            BattleLogicHelper.LocalServer.goNextStage();
        if (Input.WasPressed(KeyCode.F6))
            BattleLogicHelper.IsPause = !BattleLogicHelper.IsPause;
        if (Input.WasPressed(KeyCode.F7))
            MakeRich();
        if (Input.WasPressed(KeyCode.F8))
            BattleLogicHelper.LocalServer.setRound(GiftRound(match.currentRound), true);
        if (Input.WasPressed(KeyCode.F4))
            Node.Child(0).SetActive(!Node.Child(0).ActiveSelf);
        if (Time.UnscaledNow - _written < Interval)
            return;
        _written = Time.UnscaledNow;
        Write(match);
        _text.Content = _lines.ToString();
    }

    /// <summary>The next round in which players choose a gift.</summary>
    static int GiftRound(int round) => round < 5 ? 5 : round < 13 ? 13 : 22;

    static void MakeRich()
    {
        var (player, controller) = ((int)BattleLogicHelper.LockPlayer!.ID, BattleLogicHelper.LockController);
        controller.req_CheatCode(player, (int)CheatCode.AddMoney, Gold, 0);
        controller.req_CheatCode(player, (int)CheatCode.SetLevel, Level, 0);
        for (var item = FirstItem; item < FirstItem + Items; item++)
            controller.req_CheatCode(player, (int)CheatCode.AddEquipToBag, item, 0);
    }

    void Write(GamePresentation match)
    {
        _lines.Clear();
        _lines.Append($"Round {match.currentRound}, {match.currentPhase}, {match.round_remain_time:0} s left\n");
        foreach (var player in BattleLogicHelper.PlayerList)
        {
            var core = player.playerCPPCore;
            var mark = player == BattleLogicHelper.LockPlayer ? ">" : " ";
            _lines.Append(
                $"{mark} {player.Data.UserName}: {core.current_hp} hp, level {core.current_level}, {core.current_gold} gold, {player.GetBattleCardCount(true)} + {player.GetHandCardCount()} pieces\n");
        }
        _lines.Append("F5 next phase, F6 pause, F7 gold and items\nF8 gifts, F4 hide this");
    }
}
