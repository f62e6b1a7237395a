using Kroxy.Wire;

namespace Kroxy.Services;

public sealed partial class HerokuLeaderboards
{
    /// <summary>One player's entry on a board.</summary>
    public sealed class HerokuScore
    {
        public int _HerokuID;

        /// <summary>How the player's friends know them; on other boards there is none.</summary>
        public string _SocialAlias = "";

        public string _HerokuAlias = "";
        public SocialType _SocialType;

        /// <summary>The place on the board, from 1.</summary>
        public int _Rank;

        /// <summary>The rating in the online arena.</summary>
        public int _Value;

        /// <summary>The country as two capital letters.</summary>
        public string _Region = "";

        public int _XP, _Likes;
        public bool _Friend;

        /// <summary>No friend yet, so only the name is known.</summary>
        public bool _Waits;

        public int _Crowns, _GoldenPickaxe, _NumTotems;

        public HerokuScore() { }

        public HerokuScore(HerokuScore other) =>
            (_HerokuID, _SocialAlias, _HerokuAlias, _SocialType, _Rank, _Value, _Region, _XP, _Likes, _Friend, _Crowns,
                _GoldenPickaxe, _NumTotems, _Waits) =
            (other._HerokuID, other._SocialAlias, other._HerokuAlias, other._SocialType, other._Rank, other._Value, other._Region,
                other._XP, other._Likes, other._Friend, other._Crowns, other._GoldenPickaxe, other._NumTotems, other._Waits);

        internal HerokuScore(BoardEntry entry)
        {
            _HerokuID = entry.Id;
            _HerokuAlias = string.IsNullOrEmpty(entry.Al) ? NamelessAlias(entry.Id) : entry.Al;
            _Rank = entry.Pos;
            Update(entry);
        }

        /// <summary>Takes over what may have changed since the entry was made; its names and place stay.</summary>
        internal void Update(BoardEntry entry)
        {
            (_Value, _Region, _XP, _Likes) = (entry.Sc, entry.Reg ?? "", entry.Xp, entry.Like);
            (_Crowns, _GoldenPickaxe, _NumTotems) = (entry.Cro, entry.Paxe, entry.Totem);
        }

        static string NamelessAlias(int id)
        {
            string code = HerokuSessionManager.EncodeDinoID(id).Replace("-", "");
            return $"Player {code[Math.Max(0, code.Length - 6)..]}";
        }
    }
}
