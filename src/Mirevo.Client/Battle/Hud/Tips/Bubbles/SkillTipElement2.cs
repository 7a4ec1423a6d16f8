namespace Mirevo.Client.Battle;

/// <summary>Explains a skill that takes some time to read: stays open until it is closed.</summary>
[BubbleTipsUI, BubbleTip(BubbleTipType.Skill2), ResourceConfig("UI/Templates/Battle/Tips/Element/SkillTipElement2")]
public class SkillTipElement2 : SkillTipElement
{
    public void Close() => UIBubbleTips.CloseBubbleTip(BubbleTipType.Skill2);

    /// <summary>The next press on the board isn't for the piece any more.</summary>
    protected override void OnFresh()
    {
        base.OnFresh();
        UIBattleMirevoPresenter.Instance?.SetCurSelectChessman(default);
    }
}
