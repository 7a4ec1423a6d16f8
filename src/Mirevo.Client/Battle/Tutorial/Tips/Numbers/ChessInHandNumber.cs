namespace Mirevo.Client.Battle;

/// <summary>Pieces on the bench.</summary>
public class ChessInHandNumber : NumberBase
{
    protected override int RawValue => Host?.GetHandCardCount() ?? 0;
}
