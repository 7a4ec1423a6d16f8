namespace Mirevo.Client.Lobby;

/// <summary>The sign of a synergy. Pressing it explains the synergy.</summary>
public class UIResultSynergy : UILink
{
    const int BestGround = 3;

    public Image Ground, Sign;

    IdentityData _synergy;

    public override void Initialize() => SetClickEvent(() => UIPopupBuffTipView.ShowItem(Node, _synergy, eTipsPos.Auto));

    public void Show(IdentityData synergy)
    {
        _synergy = synergy;
        Ground.SetSpriteDynamic($"ui_genre_{Math.Clamp(synergy.EffectNum, 0, BestGround)}");
        Sign.SetSpriteDynamic($"genre_{synergy.Id}");
    }
}
