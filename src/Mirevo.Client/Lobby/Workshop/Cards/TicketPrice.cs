namespace Mirevo.Client.Lobby;

/// <summary>What a seat at a map's table costs, and how much of it the player has.</summary>
public class TicketPrice : UILink
{
    const string Enough = "<color=#87e95c>{0}</color>", TooFew = "<color=#ff5656>{0}</color>";

    public Image TicketIcon;
    public Text TicketNumTxt;

    /// <summary>Disappears for what is free.</summary>
    public void Show(SubModeInfo? variant)
    {
        var cost = WorkshopUtility.GetSubModeConsume(variant);
        Node.SetActive(cost != null);
        if (cost == null)
            return;
        var owned = BagDataMgr.Instance.GetGoodsCount(cost.ID);
        TicketIcon.SetSpriteDynamic(cost.GetSpriteName(eSpriteSizeType.Null));
        TicketNumTxt.Content = $"{string.Format(owned < cost.Count ? TooFew : Enough, owned)}/{cost.Count}";
    }
}
