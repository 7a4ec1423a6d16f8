namespace Mirevo.Client.Assets;

/// <summary>One entry in the list of all files.</summary>
public class ResInfo
{
    public enum ResType
    {
        Default = 0,
        /// <summary>Art in the folder for external art.</summary>
        High = 1,
    }

    public string _Name = "";
    /// <summary>Hexadecimal digits.</summary>
    public string _MD5 = "";
    public long _Size;
    public ResType _Type;
    /// <summary>Index in the list of differences between two lists.</summary>
    public int _index;

    public bool IsSame(ResInfo other) => _Name == other._Name && _MD5 == other._MD5 && _Type == other._Type && _Size == other._Size;

    public override string ToString() => $"name={_Name}; md5={_MD5}; size={_Size}; type={_Type}; index={_index}";
}
