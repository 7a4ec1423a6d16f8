namespace Mirevo.Client.Assets;

/// <summary>Where packaged and downloaded data lie. A downloaded copy wins over the packaged one.</summary>
public static class ResUtility
{
    public static string DataPath => Utility.PersistentDataPath + "/GameData/";

    public static string AppContentPath() => Utility.StreamingAssetsPath + "/";

    /// <summary>A text of the package; its suffix is always ".bin".</summary>
    [Pending]
    public static string? ReadAssetText(string path) => Utility.ReadStreamingAssetsText(Utility.ReplaceSuffix(path, ".bin"));

    /// <param name="bRepSuf">Takes ".bin" for the suffix.</param>
    [Pending]
    public static byte[]? ReadAssestBytes(string path, bool bRepSuf = true) =>
        Utility.ReadStreamingAssetsBytes(bRepSuf ? Utility.ReplaceSuffix(path, ".bin") : path);
}
