namespace Mirevo.Client.Lobby;

/// <summary>Tells of a bonus while it lasts.</summary>
/// <param name="badge">Shown with it. Its child "imgBg", where there is one, is what the tip stands at.</param>
/// <param name="floats">Small pictures that rise while it lasts.</param>
/// <param name="effect">Shines while it lasts.</param>
sealed class BonusBadge(BuffEffectType type, string titleKey, Node badge, CityObjectMoveY? floats, Node? effect)
{
    const float FloatTime = 3, TipOffset = 50;

    readonly GrayGraphics? gray = badge.Get<GrayGraphics>();

    public void Refresh()
    {
        var isValid = BuffManager.Instance.CheckBuffValid(type, out _);
        badge.SetActive(isValid);
        gray?.SetGray(!isValid);
        if (floats != null)
            floats.duration = isValid ? FloatTime : 0;
        effect?.SetActive(isValid);
    }

    public void Explain()
    {
        var text = BuffManager.Instance.CheckBuffValid(type, out var tip, packTip: true) ? tip : Localization.GetText("Bag_Tips_3103");
        UIPopupTipsExt.ShowItem(badge.Get<UILink>()?.Get("imgBg") ?? badge, Localization.GetText(titleKey), text, eTipsPos.Below, isNeedShade: true, TipOffset);
    }
}
