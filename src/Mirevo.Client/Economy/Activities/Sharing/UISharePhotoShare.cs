namespace Mirevo.Client.Economy;

/// <summary>The picture itself, as it is shared.</summary>
public abstract class SharedPicturePanel : UIAttach
{
    /// <summary>Downloaded pictures have another size for sharing.</summary>
    const string Prefix = "share_";

    public Image Packaged;

    /// <summary>The window for sharing waits for it.</summary>
    public UILoadRawImage BG;

    /// <param name="arg">The picture's name or address.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is not string picture)
            return;
        var isPackaged = !Path.HasExtension(picture);
        BG.Node.SetActive(!isPackaged);
        if (isPackaged)
            Packaged.SetSpriteDynamic(picture);
        else
            BG.SetImage(picture.StartsWith("http", StringComparison.OrdinalIgnoreCase) ? picture : PhotoSharePage.Folder + Prefix + picture);
    }
}

[ResourceConfig("UI/Templates/Hall/Share/UISharePhotoShare")]
public class UISharePhotoShare : SharedPicturePanel;

[ResourceConfig("UI/Templates/Hall/Share/UISharePhotoShareNews")]
public class UISharePhotoShareNews : SharedPicturePanel;
