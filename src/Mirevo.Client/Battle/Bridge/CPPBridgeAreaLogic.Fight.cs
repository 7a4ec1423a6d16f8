namespace Mirevo.Client.Battle;

public sealed partial class CPPBridgeAreaLogic
{
    const int NoRound = -1;

    readonly BattleFactorySinker _factorySinker;
    IBattleMiddleware _videoPlayer;
    int _round = NoRound;

    /// <summary>Plays the fight. An empty handle if there is none.</summary>
    public IBattleMiddleware videoPlayer => _videoPlayer;

    /// <summary>Whether the fight is that of this round.</summary>
    public bool CheckVideoRound(int round) => round == _round;

    /// <param name="replayDataBuff">What the server has sent of the fight.</param>
    public void CreateVideoPlayer(nint replayDataBuff, int round)
    {
        _round = round;
        _videoPlayer = BattleCPPHelper.CreateVideoPlayer(replayDataBuff, _factorySinker.cppCore);
    }

    public void CloseVideoPlayer()
    {
        if (_videoPlayer.swigCPtr != 0)
            MVBattleExporterModule.removeBattleMiddleware(_videoPlayer);
        _videoPlayer = default;
    }

    /// <summary>Ends everything in the fight and forgets it.</summary>
    public void EndVideo()
    {
        if (_videoPlayer.swigCPtr == 0)
            return;
        _videoPlayer.rewind();
        CloseVideoPlayer();
    }

    /// <summary>The server's sum over the fight. The client makes none to compare it with.</summary>
    public void SetServerBattleResult(ulong battleResult) { }
}
