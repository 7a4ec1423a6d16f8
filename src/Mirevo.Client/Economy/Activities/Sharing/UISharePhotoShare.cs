namespace Mirevo.Client.Economy;

/// <summary>The picture itself, as it is shared.</summary>
public abstract class SharedPicturePanel : UIAttach
{
    /// <summary>Downloaded pictures have another size for sharing.</summary>
    const string Prefix = "share_";

    public PosterImage Picture;

    /// <param name="arg">The picture's name.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is string picture)
            Picture.Show(Path.HasExtension(picture) ? Prefix + picture : picture, PhotoSharePage.Folder);
    }
}

[ResourceConfig("UI/Templates/Hall/Share/UISharePhotoShare")]
public class UISharePhotoShare : SharedPicturePanel;

[ResourceConfig("UI/Templates/Hall/Share/UISharePhotoShareNews")]
public class UISharePhotoShareNews : SharedPicturePanel;
