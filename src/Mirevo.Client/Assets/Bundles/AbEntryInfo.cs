namespace Mirevo.Client.Assets;

/// <summary>The contents of a bundle.</summary>
[Serializable]
public class AbEntryInfo
{
    /// <summary>In lower case, without root folder and extension.</summary>
    public string Name = "";
    public string[] Assets = [];
}
