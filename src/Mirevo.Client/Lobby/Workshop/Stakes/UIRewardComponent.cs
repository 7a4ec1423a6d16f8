namespace Mirevo.Client.Lobby;

/// <summary>What a room plays for, and how much of it is the player's. A click tells who has staked what.</summary>
public class UIRewardComponent : UILink
{
    public Image TotalIcon, MyIcon;
    public Text TotalText, MyText;

    public override void Initialize() => SetClickEvent(UIWorkshopPutRewardPlayerListPopup.OpenUI);

    public void Init(int total, int mine, string icon)
    {
        TotalIcon.SetSpriteDynamic(icon);
        MyIcon.SetSpriteDynamic(icon);
        (TotalText.Content, MyText.Content) = ($"{total}", $"{mine}");
    }
}
