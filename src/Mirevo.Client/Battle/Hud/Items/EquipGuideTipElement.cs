namespace Mirevo.Client.Battle;

/// <summary>Floats over a piece on which something can be made. Takes the place of the glow for items that suit it.</summary>
[BubbleTipsUI, BubbleTip(BubbleTipType.EquipGuideCompose), ResourceConfig("UI/Templates/Battle/Tips/Element/EquipGuideTipElement")]
public class EquipGuideTipElement : UIBubbleTipElement
{
    UIChessData _piece;

    UIChessmanMountElement? Sign =>
        _piece.IsNotNull && UIChessmanInfoShowPresenter.HasInstance ? UIChessmanInfoShowPresenter.Instance.GetMountView(_piece) : null;

    protected override void OnFresh() => _piece = ViewData?.Data as UIChessData? ?? default;

    protected override void OnClose()
    {
        Sign?.RecommenPoint?.SetActive(true);
        _piece = default;
    }

    protected override void HookUpdate()
    {
        if (ViewData is null)
            return;
        if (_piece.IsNull || _piece.isInBoard && BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BATTLE)
            UIBubbleTips.Instance.ClearSingleBubbleTip(this);
        else if (Sign is { IsOpenRecommen: true })
            Sign.RecommenPoint?.SetActive(false);
    }
}
