namespace Mirevo.Client.Lobby;

/// <summary>A door into a part of the player's collection, with the number of new things behind it.</summary>
public class UIInventoryDropButton : UILink
{
    public Text txtNew;
    public Node RedPoint;

    /// <summary>What is in use, where there is only one.</summary>
    [Optional] public Image? Picture, Quality;
    [Optional] public Text? txtName;

    Action? _clicked;

    public override void Initialize() => SetClickEvent(() => _clicked?.Invoke());

    public void InitUI(int newCount, Action clicked, GoodsData? inUse = null)
    {
        DoInitIfDont();
        _clicked = clicked;
        RedPoint.SetActive(newCount > 0);
        txtNew.Content = $"{newCount}";
        Picture?.Node.SetActive(inUse != null);
        if (inUse == null)
            return;
        Picture.SetSpriteDynamic(inUse.GetSpriteName(eSpriteSizeType.Big));
        Quality.SetSpriteDynamic($"ui-sc-pzk{(int)inUse.Quality}");
        if (txtName != null)
            txtName.Content = inUse.Name;
    }
}
