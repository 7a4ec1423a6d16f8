namespace Mirevo.Client.Lobby;

/// <summary>A lobby button with icon, name, a short description, and a red dot if there is something new.</summary>
public class CityCenterButton : Component
{
    [Authored, Optional] protected TextGraphic? textDes, textName;
    [Authored] protected Image btnIcon;
    [Authored] protected Node goRedPoint;
    protected Action? OnBtnClick;

    public virtual void InitUI(Action OnBtnClick, bool setRedPoint)
    {
        this.OnBtnClick = OnBtnClick;
        UpdateRedPoint(setRedPoint);
    }

    public virtual void UpdateRedPoint(bool setRedPoint) => goRedPoint.SetActive(setRedPoint);

    public virtual void UpdateTextName(string title)
    {
        if (textName != null)
            textName.Content = title;
    }

    public virtual void UpdateTextDes(string title)
    {
        if (textDes != null)
            textDes.Content = title;
    }

    /// <summary>Keeps the current icon if the new one doesn't exist.</summary>
    public virtual void UpdateBtnIcon(string sprite)
    {
        if (string.IsNullOrEmpty(sprite))
            return;
        btnIcon.SetSpriteDynamicWithFallback(btnIcon.Sprite, [sprite]);
        btnIcon.SetNativeSize();
    }

    protected virtual void OnButtonClick() => OnBtnClick?.Invoke();
}
