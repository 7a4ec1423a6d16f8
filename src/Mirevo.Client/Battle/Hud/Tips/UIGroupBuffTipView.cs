namespace Mirevo.Client.Battle;

/// <summary>Shows a synergy with its icon, name and effect.</summary>
public class UIGroupBuffTipView : UILink
{
    public Text Text_Title;
    public Image Image_Buff;
    public UIGroupEffectElement GroupEffectElement;

    /// <summary>Also makes the view visible.</summary>
    public void FreshView(IdentityData data)
    {
        Image_Buff.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(data.Id));
        Text_Title.Content = data.LocalizationName;
        GroupEffectElement.FreshView(data.Id, data.EffectNum - 1, false);
        Node.SetActive(true);
    }

    public void CloseView()
    {
        GroupEffectElement.CloseView();
        Node.SetActive(false);
    }
}
