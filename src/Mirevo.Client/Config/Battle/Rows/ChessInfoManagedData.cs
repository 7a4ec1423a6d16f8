namespace Mirevo.Client.Config;

/// <summary>Texts of a <see cref="ChessInfoData"/>.</summary>
public class ChessInfoManagedData
{
    public string Mesh = "";
}
