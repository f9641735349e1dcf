import type { Translation } from '@/strings/editions';

export const access = {
  loginStrings: {
    lbl_loginscreen_login: 'CONNEXION',
    lbl_loginscreen_activate: 'ACTIVER',
    lbl_loginscreen_register: 'S’ENREGISTRER',
    lbl_loginscreen_forgot_password: 'Mot de passe oublié\u00a0?',
    msg_please_enter_valid_Mobile_No: 'Entrer le numéro de téléphone portable enregistré',
    msg_please_enter_valid_password: 'veuillez entrer un mot de passe valide',
    msg_loginscreen_login_pwd_no_6_digit:
      'Le mot de passe de connexion doit comporter au moins 6\u00a0chiffres',
    msg_loginscreen_login_pwd_no_match_pwd_policy:
      'Le PIN de connexion ne respecte pas la politique en matière de mots de passe',
    lbl_loginscreen_registered_mobile_number: 'Numéro de portable enregistré',
    lbl_loginscreen_password: 'Mot de passe',
  },
  kcydetailStrings: {
    lbl_kycscreen_activation: 'Activation',
    lbl_kycscreen_enter_registered_mob_number: 'Entrer le numéro de téléphone portable enregistré',
    lbl_kycscreen_numberalready_active: 'Ce numéro est déjà actif.',
  },
  otpStrings: {
    lbl_otpscreen_enter_otp: 'Entrer le\u00a0MDPT',
    lbl_otpscreen_otp: 'MDPT',
    lbl_resend_otp: 'Renvoyer le\u00a0MDPT',
  },
  securityquestionStrings: {
    lbl_secquescreen_configure:
      'Configurer les questions de sécurité pour poursuivre le processus d’activation',
    lbl_select_question_number1: 'Choisissez la question numéro\u00a01',
    lbl_select_question_number2: 'Choisissez la question numéro\u00a02',
    lbl_secquescreen_answer1: 'Réponse à la question numéro\u00a01',
    lbl_secquescreen_answer2: 'Réponse à la question numéro\u00a02',
    msg_secquescreen_answer1: 'Entrer la réponse à la question numéro\u00a01',
    msg_secquescreen_answer2: 'Entrer la réponse à la question numéro\u00a02',
    msg_secquescreen_both_security_question_can_not_be_same_choose_different_question:
      'Les questions de sécurité ne peuvent être identiques, choisissez une option différente',
  },
  reSetSecurityquestionStrings: {
    lbl_select_question_number1: 'Choisissez la question numéro\u00a01',
    lbl_select_question_number2: 'Choisissez la question numéro\u00a02',
    lbl_reSetSecurityquestion_answer1: 'Réponse à la question numéro\u00a01',
    lbl_reSetSecurityquestion_answer2: 'Réponse à la question numéro\u00a02',
    msg_reSetSecurityquestion_answer1: 'Entrer la réponse à la question numéro\u00a01',
    msg_reSetSecurityquestion_answer2: 'Entrer la réponse à la question numéro\u00a02',
    msg_reSetSecurityquestion_both_security_question_can_not_be_same_choose_different_question:
      'Les questions de sécurité ne peuvent être identiques, choisissez une option différente',
    msg_reSetSecurityquestion_Change_successfully: 'Questions de sécurité modifiées avec succès',
    lbl_reSetSecurityquestion_Title: 'Réinitialiser les questions de sécurité',
  },
  activationcredentialsStrings: {
    lbl_credentialscreen_login_password: 'Entrer le mot de passe de connexion',
    lbl_credentialscreen_confirm_login_password: 'Entrer le mot de passe de connexion de confirmation',
    lbl_credentialscreen_confirm_mpin: 'Entrer le code\u00a0MPIN de confirmation',
    msg_credentialscreen_login_pwd_no_6_digit:
      'Le mot de passe de connexion doit comporter au moins 6\u00a0chiffres',
    msg_credentialscreen_login_pwd_no_match_pwd_policy:
      'Le PIN de connexion ne respecte pas la politique en matière de mots de passe',
    msg_credentialscreen_entered_pwd_and_confirm_loginpwd_must_be_same:
      'Le mot de passe et le mot de passe de confirmation saisis doivent être identiques.',
    msg_credentialscreen_mpin_no_4_digit: 'Le code\u00a0MPIN doit comporter au moins 4\u00a0chiffres',
    msg_credentialscreen_entered_mpin_and_confirm_mpin_must_be_same:
      'Les codes\u00a0MPIN et\u00a0MPIN de confirmation saisis doivent être identiques',
    lbl_credentialscreen_activation: 'Activation',
    lbl_credentialscreen_enter_mpin: 'Entrer le code\u00a0MPIN',
    lbl_credentialscreen_password_policy: 'Politique de mot de passe',
    lbl_credentialscreen_mpin_policy: 'Politique du code\u00a0MPIN',
    lbl_credentialscreen_set_loginpwd: 'Définir le mot de passe de connexion',
    lbl_credentialscreen_set_mpin: 'Définir le code\u00a0MPIN',
    msg_credentialscreen_login_pwd_no_4_digit:
      'Le mot de passe de connexion doit comporter au moins 4\u00a0chiffres',
  },
  ResetMPinStrings: {
    lbl_ResetMpinScreen_SetMPin: 'Définir le code\u00a0MPIN',
    lbl_ResetMpinScreen_EnterMPin: 'Entrer le nouveau code\u00a0MPIN',
    msg_ResetMpinScreen_Set_MPin_4_digit: 'Le nouveau code\u00a0MPIN doit comporter au moins 4\u00a0chiffres',
    msg_ResetMpinScreen_ConfirmMPIN_4_digit:
      'Le code\u00a0MPIN de confirmation doit comporter au moins 4\u00a0chiffres',
    msg_ResetMpinScreen_entered_MPIN_and_confirm_MPIN_must_be_same:
      'Les nouveaux codes\u00a0MPIN et\u00a0MPIN de confirmation saisis doivent être identiques',
    msg_ResetMpinScreen_ResetMPIN_change_successfully: 'Code\u00a0MPIN réinitialisé avec succès',
    lbl_ResetMpinScreen_header: 'Réinitialiser le code\u00a0MPIN',
    lbl_ResetMpinScreen_ConfirmMpin: 'Confirmer le code\u00a0MPIN',
    lbl_ResetMpinScreen_EnterConfirmMPin: 'Entrer le code\u00a0MPIN de confirmation',
    lbl_ResetMpinScreen_MPIN_policy: 'Politique du code\u00a0MPIN',
  },
  changepasswordStrings: {
    msg_changepasswordScreen_current_pwd_no_4_digit:
      'Le mot de passe actuel doit comporter au moins 6\u00a0chiffres',
    msg_changepasswordScreen_newp_pwd_no_4_digit:
      'Le nouveau mot de passe doit comporter au moins 6\u00a0chiffres',
    msg_changepasswordScreen_confirm_pwd_no_4_digit:
      'Le nouveau mot de passe de confirmation doit comporter au moins 6\u00a0chiffres',
    msg_changepasswordScreen_entered_pwd_and_confirm_loginpwd_must_be_same:
      'Le mot de passe actuel et le mot de passe de confirmation doivent être identiques.',
    msg_changepasswordScreen_change_password_successfully: 'Mot de passe changé avec succès',
    lbl_changepasswordScreen_change_password: 'Changer le mot de passe',
    lbl_changepasswordScreen_enter_current_password: 'Entrer le mot de passe actuel',
    lbl_changepasswordScreen_enter_new_password: 'Entrer le nouveau mot de passe',
    lbl_changepasswordScreen_confirm_new_password: 'Confirmer le nouveau mot de passe',
    lbl_changepasswordScreen_password_policy: 'Politique de mot de passe',
  },
  ForgotPasswordString: {
    lbl_forgotpasswordscreen_enter_registered_mob_number: 'Entrer le numéro de téléphone portable enregistré',
    lbl_forgotpasswordscreen_password_reset_successfully: 'Votre mot de passe a été réinitialisé avec succès',
    lbl_forgotpasswordscreen_header: 'Mot de passe oublié',
    lbl_forgotpasswordscreen_invaliduser: 'Utilisateur non valide',
  },
  changeMPinStrings: {
    msg_changempinScreen_current_mpin_no_4_digit: "MPIN actuel Doit être d'au moins 4 chiffres",
    msg_changempinScreen_newm_mpin_no_4_digit: 'Le nouveau MPIN doit comporter au moins 4 chiffres',
    msg_changempinScreen_confirm_mpin_no_4_digit:
      'Confirmer le nouveau MPIN Doit être un minimum de 4 chiffres',
    msg_changempinScreen_entered_mpin_and_confirm_mpin_must_be_same:
      'Entrez le MPIN actuel et confirmez que le MPIN doit être le même',
    msg_changempinScreen_change_mpin_successfully: 'Changer le MPIN avec succès',
    lbl_changempinScreen_change_mpin: 'Changer le MPIN',
    lbl_changempinScreen_enter_current_mpin: 'Entrez le MPIN actuel',
    lbl_changempinScreen_enter_new_mpin: 'Entrez le nouveau MPIN',
    lbl_changempinScreen_confirm_new_mpin: 'Confirmez le nouveau MPIN',
    lbl_changempinScreen_mpin_policy: 'Politique du MPIN',
  },
} satisfies Translation;
