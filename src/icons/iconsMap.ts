/*
 * Maps each icon key to an entry with a render function and the view box that its drawing was laid
 * out for. An entry made with tinted() hands the caller's props to the icon, while one made with
 * fixed() drops them. The box must fit the icon's coordinates, or the picture is cropped or off
 * centre. One component can serve several keys, as TouchID does with boxes of 49 by 48 and 49 by
 * 49. The coin logos are spread in near the end, so a coin key equal to an earlier key would
 * replace that entry.
 */
import { Account } from './Account';
import { AddCircle } from './AddCircle';
import { AlertCircle } from './AlertCircle';
import { Analytics } from './Analytics';
import { Analytics2 } from './Analytics2';
import { Apple } from './Apple';
import { ArrowRedirect } from './ArrowRedirect';
import { ArrowRedo } from './ArrowRedo';
import { ArrowsCircling } from './ArrowsCircling';
import { ArrowToRightCorner } from './ArrowToRightCorner';
import { Ban } from './Ban';
import { BarCandle } from './BarCandle';
import { BarChart } from './BarChart';
import { Beer } from './Beer';
import { Block } from './Block';
import { Book } from './Book';
import { Brokers } from './Brokers';
import { BubbleWithDots } from './BubbleWithDots';
import { Calculator } from './Calculator';
import { Calendar } from './Calendar';
import { CameraOff } from './CameraOff';
import { CaretDown } from './CaretDown';
import { Chart } from './Chart';
import { Checkmark } from './Checkmark';
import { CheckmarkCircle } from './CheckmarkCircle';
import { CheckmarkDouble } from './CheckmarkDouble';
import { ChevronDown } from './ChevronDown';
import { ChevronRight } from './ChevronRight';
import { ChevronUp } from './ChevronUp';
import { Close } from './Close';
import { CloseCircle } from './CloseCircle';
import { CogWheel } from './CogWheel';
import { CombosFilled } from './CombosFilled';
import { Copy } from './Copy';
import { currencyIconMap } from './currencyIconMap';
import { DeltaOne } from './DeltaOne';
import { Deposit } from './Deposit';
import { DocumentText } from './DocumentText';
import { DocumentText2 } from './DocumentText2';
import { DoubleCheckmarkCircle } from './DoubleCheckmarkCircle';
import { DownArrow } from './DownArrow';
import { Download } from './Download';
import { Earth } from './Earth';
import { Edit } from './Edit';
import { EllipsisHorizontal } from './EllipsisHorizontal';
import { Email } from './Email';
import { EmailWithDot } from './EmailWithDot';
import { EmptyOrderTriangle } from './EmptyOrderTriangle';
import { Eye } from './Eye';
import { EyeOff } from './EyeOff';
import { FaceID } from './FaceID';
import { FaceIDAndroid } from './FaceIDAndroid';
import { FileTrayWithSearch } from './FileTrayWithSearch';
import { FileWithCheckMark } from './FileWithCheckMark';
import { FilledEye } from './FilledEye';
import { FilledOrderTriangle } from './FilledOrderTriangle';
import { Filter } from './Filter';
import { Globe } from './Globe';
import { Google } from './Google';
import { History } from './History';
import { Home } from './Home';
import { InformationBubble } from './InformationBubble';
import { InformationCircle } from './InformationCircle';
import { InformationCircleOutlined } from './InformationCircleOutlined';
import { fixed, tinted } from './iconEntry';
import { Key } from './Key';
import { Keys } from './Keys';
import { Language } from './Language';
import { LeftArrow } from './LeftArrow';
import { Legal } from './Legal';
import { LogIn } from './LogIn';
import { LogOut } from './LogOut';
import { Mail } from './Mail';
import { MailOpen } from './MailOpen';
import { Menu } from './Menu';
import { Minus } from './Minus';
import { NewSortingArrows } from './NewSortingArrows';
import { Notifications } from './Notifications';
import { NotificationsNew } from './NotificationsNew';
import { Options } from './Options';
import { OptionsNavigation } from './OptionsNavigation';
import { OrderSubmitted } from './OrderSubmitted';
import { Pencil } from './Pencil';
import { People } from './People';
import { Person } from './Person';
import { Plus } from './Plus';
import { Pulse } from './Pulse';
import { QRCode } from './QRCode';
import { Redirect } from './Redirect';
import { Refresh } from './Refresh';
import { Scales } from './Scales';
import { ScanNotFound } from './ScanNotFound';
import { School } from './School';
import { Search } from './Search';
import { Send } from './Send';
import { Server } from './Server';
import { Settings } from './Settings';
import { SettingsOutlined } from './SettingsOutlined';
import { Share } from './Share';
import { Shield } from './Shield';
import { Sort } from './Sort';
import { SortAsc } from './SortAsc';
import { SortDesc } from './SortDesc';
import { SortingArrows } from './SortingArrows';
import { Spot } from './Spot';
import { SquaredPlus } from './SquaredPlus';
import { Star } from './Star';
import { StarFilled } from './StarFilled';
import { Subaccount } from './Subaccount';
import { Summary } from './Summary';
import { SupportChatBubble } from './SupportChatBubble';
import { Swap } from './Swap';
import { SwitchArrows } from './SwitchArrows';
import { Telegram } from './Telegram';
import { Timer } from './Timer';
import { TouchID } from './TouchID';
import { Trade } from './Trade';
import { TradeConfirmation } from './TradeConfirmation';
import { Transfer } from './Transfer';
import { Trash } from './Trash';
import { Triangle } from './Triangle';
import { Umbrella } from './Umbrella';
import { Union } from './Union';
import { Verification } from './Verification';
import { VerificationDone } from './VerificationDone';
import { VerificationFailed } from './VerificationFailed';
import { VerificationInProgress } from './VerificationInProgress';
import { Wallet } from './Wallet';
import { Warning } from './Warning';
import { Withdraw } from './Withdraw';
import { ZolvantLogo } from './ZolvantLogo';
import { ZolvantLogoProd } from './ZolvantLogoProd';
import { ZolvantLogoTest } from './ZolvantLogoTest';
import { ZolvantLogoWithName } from './ZolvantLogoWithName';

/** All icons of the app by key. Screens use the keys and never import an icon. */
export const iconsMap = {
  alertCircle: tinted(() => AlertCircle, '0 0 24 24'),
  analytics: tinted(() => Analytics, '0 0 24 24'),
  chevronDown: tinted(() => ChevronDown, '0 0 24 24'),
  chevronUp: tinted(() => ChevronUp, '0 0 24 24'),
  calendar: tinted(() => Calendar, '0 0 24 24'),
  documentText2: tinted(() => DocumentText2, '0 0 24 24'),
  refresh: tinted(() => Refresh, '0 0 24 24'),
  chart: tinted(() => Chart, '0 0 24 24'),
  checkmarkCircle: tinted(() => CheckmarkCircle, '0 0 24 24'),
  documentText: tinted(() => DocumentText, '0 0 24 24'),
  menu: tinted(() => Menu, '0 0 24 24'),
  leftArrow: tinted(() => LeftArrow, '0 0 24 24'),
  fileWithCheckMark: tinted(() => FileWithCheckMark, '0 0 24 24'),
  logOut: tinted(() => LogOut, '0 0 24 24'),
  notifications: tinted(() => Notifications, '0 0 24 24'),
  notificationsNew: tinted(() => NotificationsNew, '0 0 24 24'),
  settings: tinted(() => Settings, '0 0 24 24'),
  person: tinted(() => Person, '0 0 24 24'),
  qrCode: tinted(() => QRCode, '0 0 24 24'),
  scanNotFound: tinted(() => ScanNotFound, '0 0 24 24'),
  cameraOff: tinted(() => CameraOff, '0 0 24 24'),
  telegram: tinted(() => Telegram, '0 0 24 24'),
  closeCircle: tinted(() => CloseCircle, '0 0 24 24'),
  verification: tinted(() => Verification, '0 0 24 24'),
  beer: tinted(() => Beer, '0 0 24 24'),
  mail: tinted(() => Mail, '0 0 24 24'),
  mailOpen: tinted(() => MailOpen, '0 0 24 24'),
  language: tinted(() => Language, '0 0 24 24'),
  verificationFailed: tinted(() => VerificationFailed, '0 0 24 24'),
  deposit: tinted(() => Deposit, '0 0 24 24'),
  trade: tinted(() => Trade, '0 0 24 24'),
  transfer: tinted(() => Transfer, '0 0 24 24'),
  withdraw: tinted(() => Withdraw, '0 0 24 24'),
  swap: tinted(() => Swap, '0 0 24 24'),
  settingsOutlined: tinted(() => SettingsOutlined, '0 0 24 24'),
  verificationDone: tinted(() => VerificationDone, '0 0 24 24'),
  analytics2: tinted(() => Analytics2, '0 0 24 24'),
  keys: tinted(() => Keys, '0 0 24 24'),
  arrowRedo: tinted(() => ArrowRedo, '0 0 24 24'),
  timer: tinted(() => Timer, '0 0 24 24'),
  supportChatBubble: tinted(() => SupportChatBubble, '0 0 24 24'),
  barChart: tinted(() => BarChart, '0 0 24 24'),
  doubleCheckmarkCircle: tinted(() => DoubleCheckmarkCircle, '0 0 24 24'),
  account: tinted(() => Account, '0 0 20 20'),
  subaccount: tinted(() => Subaccount, '0 0 20 20'),
  orderSubmitted: tinted(() => OrderSubmitted, '0 0 20 20'),
  chevronRight: tinted(() => ChevronRight, '0 0 20 20'),
  trash: tinted(() => Trash, '0 0 20 20'),
  informationBubble: tinted(() => InformationBubble, '0 0 20 20'),
  informationCircle: tinted(() => InformationCircle, '0 0 20 20'),
  ban: tinted(() => Ban, '0 0 20 20'),
  cogWheel: tinted(() => CogWheel, '0 0 20 20'),
  tradeConfirmation: tinted(() => TradeConfirmation, '0 0 20 20'),
  edit: tinted(() => Edit, '0 0 20 20'),
  book: tinted(() => Book, '0 0 20 20'),
  arrowToRightCorner: tinted(() => ArrowToRightCorner, '0 0 20 20'),
  pencil: tinted(() => Pencil, '0 0 20 20'),
  people: tinted(() => People, '0 0 20 20'),
  squaredPlus: tinted(() => SquaredPlus, '0 0 20 20'),
  scales: tinted(() => Scales, '0 0 20 20'),
  calculator: tinted(() => Calculator, '0 0 20 20'),
  globe: tinted(() => Globe, '0 0 20 20'),
  umbrella: tinted(() => Umbrella, '0 0 20 20'),
  shield: tinted(() => Shield, '0 0 20 20'),
  filter: tinted(() => Filter, '0 0 20 20'),
  school: tinted(() => School, '0 0 20 20'),
  pulse: tinted(() => Pulse, '0 0 20 20'),
  key: tinted(() => Key, '0 0 20 20'),
  star: fixed(() => Star, '0 0 20 20'),
  starFilled: fixed(() => StarFilled, '0 0 20 20'),
  legal: tinted(() => Legal, '0 0 20 20'),
  block: tinted(() => Block, '0 0 20 20'),
  ellipsisHorizontal: tinted(() => EllipsisHorizontal, '0 0 20 20'),
  brokers: tinted(() => Brokers, '0 0 20 20'),
  checkmarkDouble: tinted(() => CheckmarkDouble, '0 0 20 20'),
  checkmark: tinted(() => Checkmark, '0 0 16 16'),
  copy: tinted(() => Copy, '0 0 16 16'),
  informationCircleOutlined: tinted(() => InformationCircleOutlined, '0 0 16 16'),
  bubbleWithDots: tinted(() => BubbleWithDots, '0 0 16 16'),
  search: tinted(() => Search, '0 0 16 16'),
  earth: tinted(() => Earth, '0 0 16 16'),
  sortingArrows: tinted(() => SortingArrows, '0 0 16 16'),
  eyeOff: tinted(() => EyeOff, '0 0 16 16'),
  filledEye: tinted(() => FilledEye, '0 0 16 16'),
  redirect: tinted(() => Redirect, '0 0 16 16'),
  minus: tinted(() => Minus, '0 0 16 16'),
  switchArrows: tinted(() => SwitchArrows, '0 0 16 16'),
  caretDown: tinted(() => CaretDown, '0 0 16 16'),
  combosFilled: tinted(() => CombosFilled, '0 0 16 16'),
  deltaOne: fixed(() => DeltaOne, '0 0 16 16'),
  downArrow: tinted(() => DownArrow, '0 0 12 12'),
  email: tinted(() => Email, '0 0 12 12'),
  emailWithDot: tinted(() => EmailWithDot, '0 0 12 12'),
  server: tinted(() => Server, '0 0 12 12'),
  sortAsc: tinted(() => SortAsc, '0 0 6 12'),
  sort: tinted(() => Sort, '0 0 6 12'),
  sortDesc: tinted(() => SortDesc, '0 0 6 12'),
  history: tinted(() => History, '0 0 17 16'),
  addCircle: tinted(() => AddCircle, '0 0 17 16'),
  newSortingArrows: tinted(() => NewSortingArrows, '0 0 17 16'),
  emptyOrderTriangle: tinted(() => EmptyOrderTriangle, '0 0 8 10'),
  filledOrderTriangle: tinted(() => FilledOrderTriangle, '0 0 8 10'),
  warning: tinted(() => Warning, '0 0 14 12'),
  home: tinted(() => Home, '0 0 19 20'),
  barCandle: tinted(() => BarCandle, '0 0 19 20'),
  spot: tinted(() => Spot, '0 0 21 20'),
  arrowsCircling: tinted(() => ArrowsCircling, '0 0 21 20'),
  plus: tinted(() => Plus, '0 0 22 22'),
  optionsNavigation: fixed(() => OptionsNavigation, '0 0 22 22'),
  wallet: tinted(() => Wallet, '0 0 23 22'),
  send: tinted(() => Send, '0 0 23 22'),
  download: tinted(() => Download, '0 0 24 25'),
  share: tinted(() => Share, '0 0 24 25'),
  union: tinted(() => Union, '0 0 28 28'),
  summary: tinted(() => Summary, '0 0 28 28'),
  faceId: tinted(() => FaceID, '0 0 49 48'),
  touchId: tinted(() => TouchID, '0 0 49 48'),
  close: tinted(() => Close, '0 0 14 14'),
  logIn: tinted(() => LogIn, '0 0 14 20'),
  triangle: tinted(() => Triangle, '0 0 16 8'),
  options: tinted(() => Options, '0 0 17 20'),
  arrowRedirect: tinted(() => ArrowRedirect, '0 0 20 21'),
  eye: tinted(() => Eye, '0 0 24 16'),
  verificationInProgress: tinted(() => VerificationInProgress, '0 0 24 20'),
  zolvant: fixed(() => ZolvantLogo, '0 0 42 42'),
  faceIdAndroid: tinted(() => FaceIDAndroid, '0 0 48 49'),
  touchIdAndroid: tinted(() => TouchID, '0 0 49 49'),
  fileTrayWithSearch: fixed(() => FileTrayWithSearch, '0 0 50 47'),
  zolvantLogoTest: fixed(() => ZolvantLogoTest, '0 0 60 22'),
  zolvantLogoProd: fixed(() => ZolvantLogoProd, '0 0 80 22'),
  zolvantLogoWithName: fixed(() => ZolvantLogoWithName, '0 0 758 225'),
  ...currencyIconMap,
  apple: tinted(() => Apple, '0 0 24 24'),
  google: tinted(() => Google, '0 0 24 24'),
};

/**
 * The union of all keys, coins and options included, so an unknown key fails at compile time and a
 * new entry extends the type by itself. This works because the map has no wider annotation: typed
 * as a Record with string keys, it would make this type plain string. For the same reason
 * currencyIconMap is checked with "satisfies", which keeps its literal keys.
 */
export type IconKey = keyof typeof iconsMap;
