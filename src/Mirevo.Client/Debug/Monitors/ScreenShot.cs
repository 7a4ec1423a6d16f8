namespace Mirevo.Client.Debug;

/// <summary>Saves what a camera draws, as EFX0.png, EFX1.png and so on.</summary>
public class ScreenShot : Component
{
    [Optional, NotAuthored] public Target? target;

    int _index;

    public static string Folder => Utility.PersistentDataPath + "/ScreenShot";

    public void OnUserSave()
    {
        if (target == null)
            return;
        var file = $"{Folder}/EFX{_index}.png";
        if (!Utility.SafeWriteAllBytes(file, target.Read().ToPng()))
            return;
        _index++;
        UIPopupTips.Show(file);
    }
}
