namespace Mirevo.Client.Battle;

/// <summary>In matches for beans: pieces and level, written on the table while the player builds.</summary>
[ResourceConfig("Common/Templates/ChessmanCount", true)]
public class ChessmanCountShow : TemplateInstance<ChessmanCountShow>, IHud
{
    static readonly Color _fewer = Palette.Of("#CBC9C9"), _enough = Palette.Of("#57DD1D"), _more = Palette.Of("#E22F2F");

    public SdfText3D Count;

    (int Pieces, int Level) _shown;

    static bool IsWanted => BattleLogicHelper.Context is { swigCPtr: not 0, currentPhase: ERoundPhase.RP_BUILD_FORMATION }
        && UIHeroSelectPanel.Instance is not { IsOpen: true } && UIRoundSelectEquipPanel.Instance is not { IsOpen: true };

    public void RefreshDirection(Node cameraTrans) => Node.LocalRotation = cameraTrans.LocalRotation;

    protected override void HookEnable() => HudManager.Add(this);

    protected override void HookDisable() => HudManager.Remove(this);

    protected override void HookUpdate()
    {
        Count.Enabled = IsWanted && BattleLogicHelper.LockPlayer is not null;
        if (!Count.Enabled)
            return;
        var player = BattleLogicHelper.LockPlayer!;
        var now = (player.GetBattleCardCount(false), player.playerCPPCore.current_level);
        if (now == _shown)
            return;
        _shown = now;
        Count.Content = $"{_shown.Pieces}/{_shown.Level}";
        Count.Color = _shown.Pieces < _shown.Level ? _fewer : _shown.Pieces == _shown.Level ? _enough : _more;
    }
}
