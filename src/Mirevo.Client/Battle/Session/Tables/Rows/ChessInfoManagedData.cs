namespace Mirevo.Client.Battle;

/// <summary>Texts of a <see cref="ChessInfoData"/>.</summary>
public class ChessInfoManagedData
{
    public string Mesh = "";
}
