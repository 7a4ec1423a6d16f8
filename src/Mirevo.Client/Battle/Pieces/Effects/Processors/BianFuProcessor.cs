namespace Mirevo.Client.Battle;

public class BianFuProcessor() : ShuiYuansuProcessor(isHideSoure: false, isPlayAction: false);
