namespace Mirevo.Client.Battle;

/// <summary>Rides inside.</summary>
public class ShaWangProcessor() : ShuiYuansuProcessor(isHideSoure: true, isPlayAction: true);
