using System.Collections;
using QRCoder;

namespace Mirevo.Client.App;

/// <summary>Creates the pictures to share and keeps them in a cache folder.</summary>
public partial class ShareMgr
{
    const string CaptureName = "imgFilePath";
    const int CaptureQuality = 92;
    /// <summary>Empty border that the encoder adds around a QR code, in modules.</summary>
    const int QuietZone = 4;

    public string genPath = "Icons/Share/share_general";
    public string genName = "sharegen.png";
    public string AppIconPath = "Icons/Share/AppIcon";
    public string AppIconName = "share_appicon.png";

    /// <summary>File name of the last capture; empty if it couldn't be written.</summary>
    public string OrskImgFilePath = "";

    bool _genCopied, _appIconCopied;

    public string ImgCachePath => ResUtility.DataPath + "ImgCache/";
    public string ImgFullCachePath => ImgCachePath + "shareTmpFile.png";
    public string ImgUlmaraCachePath => ImgCachePath + "screenShot.png";
    public string CapturePath => ImgCachePath + OrskImgFilePath;
    public string GeneralImagePath => ImgCachePath + genName;
    public string AppIconImagePath => ImgCachePath + AppIconName;

    /// <summary>Takes a screenshot without messages and deletes the previous one. Sets <see cref="OrskImgFilePath"/>.</summary>
    public IEnumerator Capture()
    {
        ClearDirectory(ImgCachePath, CaptureName);
        UIPopupTips.Hide();
        CaptureDlg.Invoke();
        yield return Wait.EndOfFrame;
        var picture = Screen.Capture();
        var name = $"{CaptureName}{Util.GetSvrUtcTime()}.png"; // other programs expect this name, although the content is a JPEG
        // Takes longer than a frame.
        var writing = Task.Run(() => Utility.SafeWriteAllBytes(ImgCachePath + name, picture.ToJpeg(CaptureQuality)));
        while (!writing.IsCompleted)
            yield return null;
        OrskImgFilePath = writing is { IsCompletedSuccessfully: true, Result: true } ? name : "";
    }

    /// <summary>Writes a packaged picture to disk, because only real files can be shared.</summary>
    public bool CopyImageBytes(string ipath, string spath) =>
        EngineResLoader.LoadAsset<TextAsset>(ipath) is { Bytes: { Length: > 0 } picture } && Utility.SafeWriteAllBytes(spath, picture);

    public bool CopyGeneralImage() => _genCopied = _genCopied || CopyImageBytes(genPath, GeneralImagePath);

    public bool CopyAppIconImage() => _appIconCopied = _appIconCopied || CopyImageBytes(AppIconPath, AppIconImagePath);

    /// <param name="genPath">Empty for the default picture.</param>
    public int ShareGeneralImage(PlatformType pt, string genPath) =>
        CopyGeneralImage() ? ShareImage(pt, genPath == "" ? GeneralImagePath : genPath) : NotHere;

    public Texture? GetGeneralTexture() =>
        EngineResLoader.LoadAsset<TextAsset>(genPath) is { Bytes: { Length: > 0 } picture } ? Texture.Load(picture, genPath) : null;

    /// <summary>Deletes all files of a folder whose path contains a text. Deletes all files if the text is empty.</summary>
    public void ClearDirectory(string sourcePath, string target)
    {
        if (!Directory.Exists(sourcePath))
            return;
        foreach (var file in Directory.GetFiles(sourcePath))
            if (file.Contains(target))
                Utility.SafeDeleteFile(file);
    }

    /// <param name="side">In pixels.</param>
    /// <param name="color">Colour of the code on a transparent background. <see cref="Color.Clear"/> gives black on white.</param>
    /// <returns>Null without a text or a size.</returns>
    public Texture? GenerateQRCode(string? qrcontent, int side, Color color)
    {
        if (string.IsNullOrEmpty(qrcontent) || side < 1)
            return null;
        using var generator = new QRCodeGenerator();
        var modules = generator.CreateQrCode(qrcontent, QRCodeGenerator.ECCLevel.H).ModuleMatrix;
        var count = modules.Count - 2 * QuietZone;
        var isPlain = color == Color.Clear;
        var (dark, light) = (isPlain ? new ByteColor(0, 0, 0) : (ByteColor)color, isPlain ? ByteColor.White : default);
        var picture = new Picture(side, side);
        for (var y = 0; y < side; y++)
            for (var x = 0; x < side; x++)
                picture[x, side - 1 - y] = modules[QuietZone + y * count / side][QuietZone + x * count / side] ? dark : light;
        return new Texture(picture, "qr code");
    }
}
