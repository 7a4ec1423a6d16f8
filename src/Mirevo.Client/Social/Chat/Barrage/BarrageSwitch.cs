namespace Mirevo.Client.Social;

/// <summary>Lets the lobby's chat fly over the screen, or stops it.</summary>
public class BarrageSwitch : Component
{
    const string On = "ui_gz_jn_dm_icon", Off = "ui_gz_jn_dm_icon02";

    public Image Icon;

    public void Turn()
    {
        UIPopupBulletScreen.Show(!UIPopupBulletScreen.HasInstance);
        ShowState();
    }

    protected override void HookEnable() => ShowState();

    void ShowState() => Icon.SetSpriteDynamic(UIPopupBulletScreen.HasInstance ? On : Off);
}
