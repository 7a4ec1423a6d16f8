namespace Mirevo.Client.Lobby;

/// <summary>Marks an empty place in the team. Pressing it opens the list of friends to invite.</summary>
public class UIHeadPosAdd : UIHeadInfoBase
{
    [Authored] Node _picBack;

    public void PlaceAt(Vector2 place) => anchoredPosition = place;

    public void OnClick()
    {
        if (UIToolBar.HasInstance)
            UIToolBar.Instance.OnAddClickBtn();
    }

    protected override void OnUpdate()
    {
        MoveTo(anchoredPosition);
        _picBack.SetActive(UIHallMain.HasInstance);
    }
}
