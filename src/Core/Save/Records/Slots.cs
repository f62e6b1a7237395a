namespace Kroxy.Save;

public sealed partial class SaveFile
{
    /// <summary>One slot of the expedition building.</summary>
    public sealed class ExpeditionData
    {
        public string? _ExpeditionSuccessDate = "";
        public bool _IsActive;
        public int _ExpeditionTime;   // travelled, in 256ths of a second
        public int _ExpeditionPrice;

        public override string ToString() =>
            $"ExpeditionSuccessDate = {_ExpeditionSuccessDate} -> IsActive = {_IsActive} -> TimeLeft = {_ExpeditionTime / 256f}";
    }

    /// <summary>How far a special offer of the shop has come.</summary>
    public sealed class SpecialOfferIAPData
    {
        public bool _Available = true;
        public string? _StartDate = "";
        public string? _EndDate = "";   // set once its time is up; empty if it was bought
        public string? _SeenStartDate;   // the start that the player has seen in the shop

        public override string ToString() => $"_Available = {_Available} -> _StartDate = {_StartDate} -> _EndDate = {_EndDate}";
    }

    /// <summary>A kind of power-up that was started at least once.</summary>
    public sealed class cActivePowerUp
    {
        public string? _Type;
        public string? _StartDate;   // of the latest run
        public string? _DueDate;   // empty while it is not running
    }

    /// <summary>One place in the player's arena team.</summary>
    public sealed class ArenaDinoData
    {
        public int _DinoID;
        public int _Level;
        public bool _IsSpecial;

        public ArenaDinoData() { }
        public ArenaDinoData(int dinoId, int level, bool isSpecial) => Set(dinoId, level, isSpecial);

        public void Set(int dinoId, int level, bool isSpecial) => (_DinoID, _Level, _IsSpecial) = (dinoId, level, isSpecial);
    }
}
