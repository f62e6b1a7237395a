namespace Kroxy.Visitors;

/// <summary>Chooses the cages and dinosaurs of a zoo event, and remembers them for the next time the park is built.</summary>
static class ZooEventCast
{
    public const string Vip = "ParkEventVIP", Look = "ParkEventHumanSettings", HideIndex = "ParkEventHideIndex";
    public const string Cage = "ParkEventCage", OtherCage = "ParkEventCageSwitch";

    const string Level = "ParkEventDinoLevel", Special = "ParkEventDinoSpecial";

    extension(KroxyParkManager park)
    {
        /// <summary>The cages on land whose dinosaurs are out of their box.</summary>
        public List<KroxyParkCell_Cage> EligibleCages() =>
            park.GetAllCages().FindAll(cage => !cage.SaveData._FirstTime && !cage.DinoData._LivesUnderwater).PreferUnseen();

        public KroxyParkCell_Cage? RecallCage(string key = Cage) => park.GetCage(Preferences.GetString(key));

        public KroxyParkCageDino? RecallDino() => park.RecallCage()?.FitDinos()
            .Find(dino => dino.Level == Preferences.GetInt(Level, -1) && dino.IsSpecial == (Preferences.GetInt(Special) == 1));
    }

    extension(List<KroxyParkCell_Cage> cages)
    {
        /// <summary>The cages out of view, where nobody pops up in sight; all, if there are not two of them.</summary>
        public List<KroxyParkCell_Cage> PreferUnseen() =>
            cages.FindAll(cage => !cage.IsInView) is [_, _, ..] unseen ? unseen : cages;
    }

    extension(KroxyParkCell_Cage cage)
    {
        /// <summary>One that is healing, laying or held would be called back to its cage's business in the middle.</summary>
        public List<KroxyParkCageDino> FitDinos() =>
            cage.GetAllActiveDinos().FindAll(dino => dino is { IsInjured: false, IsInPlay: false, HasEgg: false });

        public void Remember(string key = Cage) => Preferences.SetString(key, cage.Object.Name);

        /// <summary>Any dinosaur that is fit for an outing, remembered with its cage.</summary>
        public KroxyParkCageDino? CastDino()
        {
            if (cage.FitDinos() is not [_, ..] fit) return null;
            var dino = fit.RandomItem();
            cage.Remember();
            Preferences.SetInt(Level, dino.Level);
            Preferences.SetInt(Special, dino.IsSpecial ? 1 : 0);
            return dino;
        }
    }
}
