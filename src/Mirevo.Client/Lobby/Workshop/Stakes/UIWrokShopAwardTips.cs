namespace Mirevo.Client.Lobby;

/// <summary>After a match for a prize: what there was to win, and what the player has won. The next key or touch hides it.</summary>
public class UIWrokShopAwardTips : UILink
{
    public Image img1, img2;
    public Text totleTxt, myTxt;

    /// <param name="rank">From 0.</param>
    public void InitUI(uint total, uint myCount, string imgName, uint rank)
    {
        Node.SetActive(true);
        img1.SetSpriteDynamic(imgName);
        img2.SetSpriteDynamic(imgName);
        totleTxt.Content = Localization.GetText("Workshop_Settlement_Pool_1", ((long)total).ToGroupedString());
        myTxt.Content = Localization.GetText("Workshop_Settlement_Top_1", rank + 1, ((long)myCount).ToGroupedString());
    }

    public void Hide() => Node.SetActive(false);

    protected override void HookUpdate()
    {
        if (PressOutside.Anywhere)
            Hide();
    }
}
