namespace Mirevo.Client.Battle;

/// <summary>Explains a synergy: what each of its steps needs and does. Those that the player has reached are bright.</summary>
[BubbleTipsUI, BubbleTip(BubbleTipType.Totem), ResourceConfig("UI/Templates/Battle/Tips/Element/TotemTipElement")]
public class TotemTipElement : UIBubbleTipElement
{
    static readonly Color _reached = Palette.Of("paper"), _waiting = Palette.Of("mist").WithAlpha(.75f);

    public Text Text_Title;
    public Image Image_Totem;

    /// <summary>One for each step.</summary>
    public Text?[] Steps = [];

    protected override void OnFresh()
    {
        if (ViewData?.Data is not uint id)
            return;
        var reached = BattleLogicHelper.LockPlayer?.IdentityEffects.Find(synergy => synergy.Id == id).EffectNum ?? 0;
        var shown = new IdentityData(id, 0, 0);
        Text_Title.Content = shown.LocalizationName;
        Image_Totem.SetSpriteDynamic(UIBattleHelper.GetTotemIcon(UIBattleHelper.TotemIdToIconId(id)));
        for (var i = 0; i < Steps.Length; i++)
        {
            if (Steps[i] is not { } step)
                continue;
            step.Node.SetActive(i < shown.MaxProgressCount);
            if (i >= shown.MaxProgressCount)
                continue;
            step.Content = $"({shown.GetIdentityEffectNeedCount(i)}) {shown.LocalizationDes(i)}";
            step.Color = i < reached ? _reached : _waiting;
        }
    }
}
