namespace Mirevo.Client.Social;

/// <summary>Greets the player with pictures, which spring into view one after another.</summary>
public abstract class PicturePopup<T> : UIMenu<T> where T : PicturePopup<T>
{
    protected const int PicMaxWidth = 1500, PicMaxHeight = 752;
    const float PopTime = .5f;

    public RectNode Panel;

    /// <summary>Closes the window after the last one.</summary>
    public abstract void ShowNext();

    protected void PopUp()
    {
        Tween.KillAll(Panel);
        Panel.LocalScale = Vector3.Zero;
        Tween.Scale(Panel, Vector3.One, PopTime).SetEase(Ease.OutBack);
    }
}
