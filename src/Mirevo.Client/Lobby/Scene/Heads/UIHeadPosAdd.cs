namespace Mirevo.Client.Lobby;

/// <summary>Marks an empty place in the team. Pressing it opens the list of friends to invite.</summary>
public class UIHeadPosAdd : UIHeadInfoBase
{
    Node? PicBack;

    public void PlaceAt(Vector2 place) => anchoredPosition = place;

    protected override void Initialize()
    {
        PicBack = Links.Get("PicBack");
        Links.AddClickEvent("PicBack", () =>
        {
            if (UIToolBar.HasInstance)
                UIToolBar.Instance.OnAddClickBtn();
        });
    }

    protected override void OnUpdate()
    {
        MoveTo(anchoredPosition);
        PicBack?.SetActive(UIHallMain.HasInstance);
    }
}
