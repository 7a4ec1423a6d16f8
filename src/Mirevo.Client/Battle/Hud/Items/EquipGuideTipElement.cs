namespace Mirevo.Client.Battle;

/// <summary>Floats over a piece on which something can be made.</summary>
[BubbleTipsUI, BubbleTip(BubbleTipType.EquipGuideCompose), ResourceConfig("UI/Templates/Battle/Tips/Element/EquipGuideTipElement")]
public class EquipGuideTipElement : UIBubbleTipElement
{
    protected override void HookUpdate()
    {
        if (ViewData?.Data is UIChessData piece && (piece.IsNull || piece.isInBoard && BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BATTLE))
            UIBubbleTips.Instance.ClearSingleBubbleTip(this);
    }
}
