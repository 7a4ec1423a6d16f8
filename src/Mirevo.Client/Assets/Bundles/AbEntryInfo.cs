namespace Mirevo.Client.Assets;

/// <summary>What a bundle holds.</summary>
[Serializable]
public class AbEntryInfo
{
    /// <summary>Lower case, without root folder and ending.</summary>
    public string Name = "";
    public string[] Assets = [];
}
