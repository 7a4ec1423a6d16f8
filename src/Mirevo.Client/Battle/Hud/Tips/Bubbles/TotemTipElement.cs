namespace Mirevo.Client.Battle;

/// <summary>Explains a synergy: what each of its tiers needs and does. The one that the player has reached is bright.</summary>
[BubbleTipsUI, BubbleTip(BubbleTipType.Totem), ResourceConfig("UI/Templates/Battle/Tips/Element/TotemTipElement")]
public class TotemTipElement : UIBubbleTipElement
{
    public Text Text_Title;
    public Image Image_Totem;
    public UIGroupEffectElement GroupEffectElement;

    protected override void OnFresh()
    {
        if (ViewData?.Data is not uint id)
            return;
        var reached = BattleLogicHelper.LockPlayer?.IdentityEffects.Find(synergy => synergy.Id == id).EffectNum ?? 0;
        Text_Title.Content = IdentityHelper.GetIdentityEffectName(BattleRows.GetSkillConfigure(id));
        Image_Totem.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(id));
        GroupEffectElement.FreshView(id, reached - 1, false);
    }

    protected override void OnClose() => GroupEffectElement.CloseView();
}
