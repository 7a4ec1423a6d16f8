namespace Mirevo.Client.Battle;

/// <summary>One option of the piece filter: a quality, race or class.</summary>
public class SelectionData
{
    /// <summary>Index among the values of its kind.</summary>
    public int index;

    /// <summary>The value it represents.</summary>
    public uint tab;

    public string iconName = "";

    /// <summary>Whether any piece has the value.</summary>
    public bool haveData;

    /// <summary>0 if any piece has the value, otherwise 1, so those come last.</summary>
    public int iSort;

    public bool isChoose;
    public string comment = "";
    public Color color = Color.White;

    /// <summary>Receives the value.</summary>
    public Action<uint>? dropdownClick;

    /// <summary>Sprite of the frame around the chosen one.</summary>
    public string chooseIcon = "";
}
